export { NotBuiltYetScreen as OfflineSessionSummaryScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
