export { NotBuiltYetScreen as AwardGroupScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
