export { NotBuiltYetScreen as CorvessaRoutineManagementScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
