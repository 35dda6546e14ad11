export { NotBuiltYetScreen as WellnessBodySection } from '@qv/mobile-ui/page/NotBuiltYetScreen'
