export { NotBuiltYetScreen as AwardDetailsScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
