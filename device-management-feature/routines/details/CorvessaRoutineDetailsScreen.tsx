export { NotBuiltYetScreen as CorvessaRoutineDetailsScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
