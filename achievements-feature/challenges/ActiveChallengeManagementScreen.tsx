export { NotBuiltYetScreen as ActiveChallengeManagementScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
