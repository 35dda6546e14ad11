export { NotBuiltYetScreen as RoutineCompleteScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
