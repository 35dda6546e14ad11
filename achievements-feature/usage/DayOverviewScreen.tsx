export { NotBuiltYetScreen as DayOverviewScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
