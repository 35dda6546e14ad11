export { NotBuiltYetScreen as WellnessMindSection } from '@qv/mobile-ui/page/NotBuiltYetScreen'
