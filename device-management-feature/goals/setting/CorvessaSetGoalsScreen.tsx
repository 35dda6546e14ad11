export { NotBuiltYetScreen as CorvessaSetGoalsScreen } from '@qv/mobile-ui/page/NotBuiltYetScreen'
