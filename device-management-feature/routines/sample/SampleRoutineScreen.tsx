export { NotBuiltYetScreen as SampleRoutineScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
