/*
 * Ties each selfie route to its parameters, its options and a loader for its screen. SelfieStack
 * builds its screens from this table and shows those whose names it is given. The imports stand
 * inside the loaders, so reading the table does not itself load any screen's module.
 */
import type { ScreenTable } from '@qv/mobile-ui/page/stackScreens'
import type { Selfie } from '../selfies/Selfie'

/** The screens of the selfies, with what each is opened with */
export type SelfieRoutes = {
  SELFIE_SPLASH: undefined
  SELFIE_HOME: undefined
  /**
   * The only route that must be given something: the whole record, not just its id.
   */
  SELFIE_DETAILS: { photo: Selfie }
  SELFIE_COMPARE: undefined
  SELFIE_PHOTO: undefined
}

/** On these a swipe would lose what the person is about. */
const held = { title: ' ', gestureEnabled: false }

export const selfieScreens: ScreenTable<SelfieRoutes> = {
  SELFIE_SPLASH: {
    options: { title: '' },
    load: async () =>
      (await import('../splash/SelfieTimelineSplashScreen')).SelfieTimelineSplashScreen,
  },
  SELFIE_HOME: {
    options: { title: 'Selfie Timeline' },
    load: async () => (await import('../home/SelfieTimelineHomeScreen')).SelfieTimelineHomeScreen,
  },
  SELFIE_DETAILS: {
    options: held,
    load: async () =>
      (await import('../details/SelfieTimelinePhotoDetailsScreen'))
        .SelfieTimelinePhotoDetailsScreen,
  },
  SELFIE_COMPARE: {
    options: held,
    load: async () =>
      (await import('../comparison/SelfieTimelinePhotoCompareScreen'))
        .SelfieTimelinePhotoCompareScreen,
  },
  SELFIE_PHOTO: {
    options: held,
    load: async () =>
      (await import('../camera/SelfieTimelinePhotoScreen')).SelfieTimelinePhotoScreen,
  },
}
