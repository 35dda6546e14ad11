export { NotBuiltYetScreen as CorvessaRoutineFullLibraryScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
