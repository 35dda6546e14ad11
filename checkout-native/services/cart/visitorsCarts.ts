import { isRecord } from '@qv/services/isRecord'
import { stateStorage } from '@qv/services/storedState'
import { readBack } from '@qv/services/storedStore'
import { create } from 'zustand'
import { persist } from 'zustand/middleware'

type VisitorsCarts = { ids: Record<string, string> }

/** The ids of visitors' carts by country, stored as a plain record */
export const useVisitorsCarts = create<VisitorsCarts>()(
  persist(() => ({ ids: {} }), {
    name: 'asyncCartId',
    storage: {
      async getItem(key) {
        const ids: unknown = JSON.parse((await stateStorage.getItem(key)) ?? '{}')
        return { state: { ids: isRecord(ids) ? (ids as VisitorsCarts['ids']) : {} } }
      },
      setItem: (key, { state }) => stateStorage.setItem(key, JSON.stringify(state.ids)),
      removeItem: stateStorage.removeItem,
    },
  }),
)

/** Empty where the visitor has no cart */
export async function getVisitorsCartId(country: string): Promise<string> {
  await readBack(useVisitorsCarts)
  return useVisitorsCarts.getState().ids[country] ?? ''
}

/** An empty id takes the cart away. */
export function saveVisitorsCartId(country: string, id: string) {
  const { [country]: known = '', ...others } = useVisitorsCarts.getState().ids
  if (id !== known) useVisitorsCarts.setState({ ids: id ? { ...others, [country]: id } : others })
}
