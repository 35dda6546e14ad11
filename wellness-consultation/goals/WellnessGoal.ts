export { NotBuiltYetScreen as WellnessGoal } from '@qv/mobile-ui/page/NotBuiltYetScreen'
