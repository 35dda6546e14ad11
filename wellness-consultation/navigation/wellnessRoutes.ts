import type { ScreenTable } from '@qv/mobile-ui/page/stackScreens'

/** The editors name the targets of the drawer and of the main list by these. */
export type WellnessRoutes = {
  WellnessConsultation: undefined
  'Wellness MainList': undefined
  'Wellness Diet': undefined
  'Wellness LifeStyle': undefined
  'Wellness Mind': undefined
  'Wellness Body': undefined
  'Wellness Goals': undefined
}

/** In the order of registration; the stack opens on the first. */
export const wellnessScreens: ScreenTable<WellnessRoutes> = {
  WellnessConsultation: {
    load: async () => (await import('./WellnessConsultation')).WellnessConsultation,
  },
  'Wellness MainList': {
    load: async () => (await import('../mainList/WellnessMainList')).WellnessMainList,
  },
  'Wellness Diet': {
    load: async () => (await import('../sections/WellnessDietSection')).WellnessDietSection,
  },
  'Wellness LifeStyle': {
    load: async () => (await import('../sections/WellnessLifeStyle')).WellnessLifeStyle,
  },
  'Wellness Mind': {
    load: async () => (await import('../sections/WellnessMindSection')).WellnessMindSection,
  },
  'Wellness Body': {
    load: async () => (await import('../sections/WellnessBodySection')).WellnessBodySection,
  },
  'Wellness Goals': { load: async () => (await import('../goals/WellnessGoal')).WellnessGoal },
}
