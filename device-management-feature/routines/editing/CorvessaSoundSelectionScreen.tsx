export { NotBuiltYetScreen as CorvessaSoundSelectionScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
