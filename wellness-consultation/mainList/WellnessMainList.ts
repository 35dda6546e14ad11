export { NotBuiltYetScreen as WellnessMainList } from '@qv/mobile-ui/page/NotBuiltYetScreen'
