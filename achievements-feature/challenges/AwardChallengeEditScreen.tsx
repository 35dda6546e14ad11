export { NotBuiltYetScreen as AwardChallengeEditScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
