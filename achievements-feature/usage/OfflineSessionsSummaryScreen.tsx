export { NotBuiltYetScreen as OfflineSessionsSummaryScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
