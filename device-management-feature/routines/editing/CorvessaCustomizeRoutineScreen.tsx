export { NotBuiltYetScreen as CorvessaCustomizeRoutineScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
