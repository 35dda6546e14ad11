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

/** Empty where the visitor has no cart */
export async function getAnonymousCartId(country: string): Promise<string> {
  await readBack(useAnonymousCarts)
  return useAnonymousCarts.getState().anonymousCartMap[country] ?? ''
}

/** An empty id takes the cart away. */
export function saveAnonymousCartId(country: string, id: string, userId: string) {
  const { [country]: known = '', ...others } = useAnonymousCarts.getState().anonymousCartMap
  if (id === known) return
  const anonymousCartMap = id ? { ...others, [country]: id } : others
  useAnonymousCarts.setState({ anonymousCartMap, userId })
}
