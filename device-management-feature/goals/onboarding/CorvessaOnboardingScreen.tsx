export { NotBuiltYetScreen as CorvessaOnboardingScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
