export { NotBuiltYetScreen as CorvessaRoutineTypeInfoScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
