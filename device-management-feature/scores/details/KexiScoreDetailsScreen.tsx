export { NotBuiltYetScreen as KexiScoreDetailsScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
