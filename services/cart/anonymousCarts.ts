import { createStoredStore, readBack } from '../storedStore'

type AnonymousCarts = {
  /** The ids of visitors' carts by country */
  anonymousCartMap: Record<string, string>
  /** The account number of whoever was signed in at the last change */
  userId: string
}

export const useAnonymousCarts = createStoredStore<AnonymousCarts>(
  'cartId',
  ['anonymousCartMap', 'userId'],
  () => ({ anonymousCartMap: {}, userId: '' }),
)

/** Empty where the visitor has no cart, and before `readAnonymousCarts` */
export const getAnonymousCartId = (country: string): string =>
  useAnonymousCarts.getState().anonymousCartMap[country] ?? ''

export const readAnonymousCarts = () => readBack(useAnonymousCarts)

/** An empty id takes the cart away. */
export function saveAnonymousCartId(country: string, id: string, userId: string) {
  if (id === getAnonymousCartId(country)) return
  const { [country]: _, ...others } = useAnonymousCarts.getState().anonymousCartMap
  const anonymousCartMap = id ? { ...others, [country]: id } : others
  useAnonymousCarts.setState({ anonymousCartMap, userId })
}
