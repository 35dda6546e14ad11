export { ScrollView } from 'react-native'
export { Agreement } from './agreements/Agreement'
export { AIModal, FETCH_AIML_DATA } from './agreements/AIModal'
export {
  FETCH_ALL_PRIVACY_AGREEMENT,
  peltoAgreementEnum,
  usePrivacyAgreementContentData,
} from './agreements/agreementContent'
export { PeltoAgreement } from './agreements/PeltoAgreement'
export { userAgreementStore } from './agreements/userAgreementStore'
export { MaintenanceImage } from './artwork/MaintenanceImage'
export { ContentText } from './base/ContentText'
export { CustomFlatList } from './base/CustomFlatList'
export { Heading } from './base/Heading'
export { PageLoader } from './base/PageLoader'
export { Spinner } from './base/Spinner'
export { TextBox } from './base/TextBox'
export { Text, View } from './base/themed'
export { Button } from './button/Button'
export { QVButton } from './button/QVButton'
export { SettingSwitch } from './button/SettingSwitch'
export {
  type CalendarData,
  type CalendarObject,
  CalendarType,
  createCalendarDataOnStartAndEndDates,
} from './calendar/calendarData'
export { config } from './creators/config'
export { getClosestTargetForSalesCampaign } from './creators/getClosestTargetForSalesCampaign'
export { formatMoney, thousandsSeparators } from './creators/money'
export { ErrorScreen } from './errorScreen/ErrorScreen'
export { errorType, FETCH_ERROR_PAGE, queryErrorContent } from './errorScreen/errorPageContent'
export { Accordion } from './expandable/Accordion'
export { ExpandableView } from './expandable/ExpandableView'
export type { GraphData } from './graphs/HorizontalBarGraph'
export {
  BackArrow,
  CircleCloseButton,
  CloseButton,
  EditButton,
  HeaderAccount,
  Logo,
} from './header/HeaderButtons'
export { HeaderCart } from './header/HeaderCart'
export { AccountAndCart, MarketCart } from './header/MarketCart'
export { PeltoHeader } from './header/PeltoHeader'
export { PeltoLogo, PeltoLogoName } from './header/PeltoLogo'
export * from './icons'
export { ImageOverlay, type ImageOverlayType } from './imageOverlay/ImageOverlay'
export { askToSignIn } from './loginPrompt/askToSignIn'
export { LoginPromptModal } from './loginPrompt/LoginPromptModal'
export { PageSignInPrompt } from './loginPrompt/PageSignInPrompt'
export { Maintenance } from './maintenance/Maintenance'
export {
  Calendar,
  ContentStackComponent,
  Dialog,
  EmptyStateCard,
  HorizontalBarGraph,
  Modal,
  PopUpComponent,
  QVDropdown,
  SectionMenu,
  SemiCircle,
} from './onDemand'
export { ActivityIndicator } from './overlay/ActivityIndicator'
export { ActivityIndicatorOverlay } from './overlay/ActivityIndicatorOverlay'
export { useBackKeyCloses } from './overlay/dialog'
export { Loader } from './overlay/Loader'
export { Overlay } from './overlay/Overlay'
export {
  createOverlay,
  OverlayStyle,
  type OverlayType,
  useOverlayStore,
} from './overlay/overlayStore'
export { type Answer, showOverlay } from './overlay/showOverlay'
export { ContentPage } from './page/ContentPage'
export { FailureMessage } from './page/FailureMessage'
export { lazyScreen } from './page/lazyScreen'
export { PageBody } from './page/PageBody'
export { PageBusy } from './page/PageBusy'
export { PageError } from './page/PageError'
export { ScreenBoundary } from './page/ScreenBoundary'
export { TabPage } from './page/TabPage'
export { QVSafeAreaView } from './safeArea/QVSafeAreaView'
export { SafeArea } from './safeArea/SafeArea'
export { SafeAreaWithInsets } from './safeArea/SafeAreaWithInsets'
export { QVToast } from './toast/QVToast'
export { showQVToast, ToastTypes } from './toast/showQVToast'
export { colors } from './tokens/colors'
export { Colors, SorrinDarkTheme, SorrinDefaultTheme } from './tokens/themes'
export {
  fontFamily,
  fontSize,
  fonts,
  h1,
  h2,
  h3,
  h4,
  h5,
  paragraph,
  paragraphBold,
  radius,
  small,
  smallBold,
  textStyles,
  xsmall,
  xsmallBold,
} from './tokens/typography'
