export { NotBuiltYetScreen as WellnessLifeStyle } from '@qv/mobile-ui/page/NotBuiltYetScreen'
