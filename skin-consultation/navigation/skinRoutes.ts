import type { ScreenTable } from '@qv/mobile-ui/page/stackScreens'
import type { FocusArea, FocusAreaPage } from '../content/skinPages'

/** What the consultation is opened with */
export type ConsultationRouteParams = {
  /** The route that its close leads to, instead of My Profile */
  originPath?: string
  profileData?: unknown
  source?: 'deeplink'
}

/** The editors name the targets of the drawer and of the main list by these. */
export type SkinRoutes = {
  SkinConsultation: ConsultationRouteParams | undefined
  SkinMainList: undefined
  MyProfileYou: undefined
  SkinPhotoAssessment: undefined
  SkinLifeStyle: undefined
  SkinYourSkin: undefined
  /** `onGoBack` leaves out the welcome. */
  SkinGoals: { onGoBack?: boolean } | undefined
  SkinFocusAreas: undefined
  SkinFocusAreaDetail: {
    data: FocusArea
    focusDetailData: FocusAreaPage['edit_button']
    pageTitle: string | undefined
    /** It is one of the three that matter most. */
    mainConcern: boolean
    focusDetailText: string | undefined
    /** Address of the mark of these three */
    concernIcon: string | undefined
  }
  SkinRecommendation: undefined
}

/**
 * In the order of registration; the stack opens on the first. A screen loads when it is first opened:
 * `{ load: async () => (await import('../sections/LifeStyle')).LifeStyle }`
 */
export const skinScreens: ScreenTable<SkinRoutes> = {
  SkinConsultation: { load: async () => (await import('./SkinConsultation')).SkinConsultation },
  SkinMainList: { load: async () => (await import('../mainList/SkinMainList')).SkinMainList },
  MyProfileYou: { load: async () => (await import('../sections/You')).You },
  SkinPhotoAssessment: {
    load: async () => (await import('../photo/PhotoAssessment')).PhotoAssessment,
  },
  SkinLifeStyle: { load: async () => (await import('../sections/LifeStyle')).LifeStyle },
  SkinYourSkin: {
    load: async () => (await import('../sections/YourSkinConsultation')).YourSkinConsultation,
  },
  SkinGoals: { load: async () => (await import('../sections/YourGoals')).YourGoals },
  SkinFocusAreas: { load: async () => (await import('../focusAreas/SkinFocusList')).SkinFocusList },
  SkinFocusAreaDetail: {
    load: async () => (await import('../focusAreas/FocusAreaDetail')).FocusAreaDetail,
  },
  SkinRecommendation: {
    load: async () => (await import('../recommendations/SkinRecommendation')).SkinRecommendation,
  },
}
