import { Dimensions } from 'react-native'

/** As it was at the start: a drawer keeps its measures when the phone is turned. */
export const windowHeight = Dimensions.get('window').height

/** By how many points each state lifts the drawer */
const lifts = { Closed: 0, Peek: 230, Open: windowHeight - 258 }

type Names = Record<number, keyof typeof lifts | undefined>

/** Also gives the name of a state: `DrawerState[230]` is "Peek". */
export const DrawerState: typeof lifts & Names = {
  ...(Object.fromEntries(Object.entries(lifts).map(([name, lift]) => [lift, name])) as Names),
  ...lifts,
}
export type DrawerState = number

/** So far from a state a release still means that state. */
const margin = 0.05 * windowHeight

/** Where the drawer goes from a state when it is let go at a lift */
export function nextDrawerState(state: DrawerState, lift: number): DrawerState {
  'worklet'
  const { Closed, Peek, Open } = lifts
  if (state === Peek) {
    if (lift >= Peek + margin) return Open
    return lift <= Peek - margin ? Closed : Peek
  }
  if (state === Open) {
    if (lift >= Open) return Open
    return lift <= Peek ? Closed : Peek
  }
  if (lift < margin) return Closed
  return lift <= Peek + margin ? Peek : Open
}
