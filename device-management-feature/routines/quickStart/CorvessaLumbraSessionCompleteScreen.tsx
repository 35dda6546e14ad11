export { NotBuiltYetScreen as CorvessaLumbraSessionCompleteScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
