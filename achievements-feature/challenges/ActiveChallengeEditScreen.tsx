export { NotBuiltYetScreen as ActiveChallengeEditScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
