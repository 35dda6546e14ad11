import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'

const Nothing = () => null

/** Products that go well with a treatment or a routine. The shop loads when this is first drawn. */
export const ProductUpsellWidget = lazyScreen(
  async () => (await import('./ProductUpsellWidget')).ProductUpsellWidget,
  Nothing,
)

/** The products that a routine is made with, two at most */
export const CorvessaRoutineProductsWidget = lazyScreen(
  async () => (await import('./CorvessaRoutineProductsWidget')).CorvessaRoutineProductsWidget,
  Nothing,
)
