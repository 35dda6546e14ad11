export { NotBuiltYetScreen as SummaryScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
