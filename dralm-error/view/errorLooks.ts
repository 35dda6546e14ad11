/*
 * Holds the fixed design of each failure as data, so that ErrorView can draw them all with one
 * layout. DRALM_ERROR picks a look by kind and passes it on, and content from the CMS may then
 * replace its texts and pictures. The table's type asks for an entry for every kind other than
 * that of no error, so a new kind does not compile until it has a look. Some kinds share one
 * object, and a change to it reaches each of them.
 */
import { DefaultErrorImage, Error404Image } from '@qv/mobile-ui/artwork/errorImages'
import { MaintenanceImage } from '@qv/mobile-ui/artwork/MaintenanceImage'
import { ERRORTYPES, isErrorType } from '../record/errorKinds'
import type { ErrorText } from '../record/errorTexts'
import { NoDataImage, NoInternetImage, SignedOutImage } from './pictures'

/**
 * Optional fields left out have their defaults in ErrorView: no logos, no link back, and a
 * description in primaryText.
 */
export type ErrorLook = {
  /**
   * A component, not a drawn element, because ErrorView passes it the computed size and whether
   * the theme is dark.
   */
  Picture: typeof NoDataImage
  /**
   * The largest size at which it is drawn; ErrorView only scales it down, keeping the proportions.
   */
  pictureSize: { width: number; height: number }
  /** Over the picture: the app's icon, or its name and the maker's */
  logos?: 'icon' | 'names'
  /** The icon shows only where somebody asks for it. */
  hidesIcon?: boolean
  /**
   * Keys into ErrorTexts rather than words, so texts updated later show without a change here.
   */
  texts: { title: ErrorText; description: ErrorText; button: ErrorText }
  hasGoBack?: boolean
  background: 'background' | 'backView'
  descriptionColor?: 'primaryText' | 'neutralGrey'
  /** Picture and texts share the whole height. */
  fillsPage?: boolean
  /** The room over each part, which gets less on a short phone */
  gaps: { picture: number; title: number; description: number; button: number }
  /** Beside the description */
  sidePadding: number
  /**
   * A least width, which a long label can exceed; 231 when left out.
   */
  buttonWidth?: number
}

/**
 * Used for both ERROR403 and ERROR404.
 */
const notFound: ErrorLook = {
  Picture: Error404Image,
  pictureSize: { width: 229, height: 134 },
  texts: { title: 'errorText', description: 'errorDescription', button: 'refreshText' },
  hasGoBack: true,
  background: 'backView',
  descriptionColor: 'neutralGrey',
  gaps: { picture: 50, title: 50, description: 25, button: 30 },
  sidePadding: 30,
}

/**
 * Used for ERROR500 and PRODUCTNODATA. For the latter contentFor fills in a title and description
 * of its own, so of these texts only the button's can show.
 */
const somethingWentWrong: ErrorLook = {
  Picture: DefaultErrorImage,
  pictureSize: { width: 246, height: 164 },
  texts: { title: 'somethingWentWrong', description: 'checkConnection', button: 'refreshText' },
  hasGoBack: true,
  background: 'backView',
  gaps: { picture: 50, title: 50, description: 40, button: 40 },
  sidePadding: 32,
}

/** How each failure is shown */
export const errorLooks: Record<Exclude<ERRORTYPES, ''>, ErrorLook> = {
  [ERRORTYPES.ERROR403]: notFound,
  [ERRORTYPES.ERROR404]: notFound,
  [ERRORTYPES.ERROR500]: somethingWentWrong,
  [ERRORTYPES.PRODUCTNODATA]: somethingWentWrong,
  [ERRORTYPES.MAINTENANCE]: {
    Picture: MaintenanceImage,
    pictureSize: { width: 375, height: 300 },
    logos: 'icon',
    texts: {
      title: 'maintenanceErrorText',
      description: 'maintenanceErrorDescription',
      button: 'closeText',
    },
    background: 'background',
    fillsPage: true,
    gaps: { picture: 10, title: 16, description: 25, button: 27 },
    sidePadding: 40,
    buttonWidth: 151,
  },
  [ERRORTYPES.NODATA]: {
    Picture: NoDataImage,
    pictureSize: { width: 250, height: 250 },
    logos: 'icon',
    hidesIcon: true,
    texts: { title: 'somethingWentWrong', description: 'noDataDescription', button: 'refreshText' },
    hasGoBack: true,
    background: 'background',
    descriptionColor: 'neutralGrey',
    gaps: { picture: 50, title: 50, description: 30, button: 30 },
    sidePadding: 30,
  },
  [ERRORTYPES.NOINTERNET]: {
    Picture: NoInternetImage,
    pictureSize: { width: 340, height: 228 },
    logos: 'names',
    texts: { title: 'noInternetTitle', description: 'noInternetDescrition', button: 'tryAgain' },
    background: 'background',
    fillsPage: true,
    gaps: { picture: 16, title: 16, description: 25, button: 27 },
    sidePadding: 40,
  },
  [ERRORTYPES.ERROR401]: {
    Picture: SignedOutImage,
    pictureSize: { width: 340, height: 228 },
    logos: 'names',
    texts: { title: 'error401Title', description: 'error401Description', button: 'signInText' },
    background: 'background',
    gaps: { picture: 30, title: 26, description: 25, button: 27 },
    sidePadding: 40,
  },
}

/** The colour of a view, for the edges of the screen that it leaves free */
export const errorBackground = (errorType: string | undefined): ErrorLook['background'] =>
  isErrorType(errorType) && errorType ? errorLooks[errorType].background : 'background'
