export { NotBuiltYetScreen as WellnessConsultation } from '@qv/mobile-ui/page/NotBuiltYetScreen'
