export { NotBuiltYetScreen as WellnessDietSection } from '@qv/mobile-ui/page/NotBuiltYetScreen'
