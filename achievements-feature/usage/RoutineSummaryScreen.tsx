export { NotBuiltYetScreen as RoutineSummaryScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
