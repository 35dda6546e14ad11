export { NotBuiltYetScreen as AwardSummaryScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
