export { NotBuiltYetScreen as CorvessaLumbraScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
