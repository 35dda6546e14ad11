import { useReducer, useState } from 'react'
import { Animated } from 'react-native'

/** So far down the header is gone; from there, scrolling up brings it back at once. */
const held = 250
const goneAt = 50
/** How far the page below moves up over the header */
const rise = { by: 70, at: 300 }

/** The most by which the page below is ever moved */
export const highestRise = (held * rise.by) / rise.at

/** A header that goes as the list below it is scrolled down, and comes back on the way up. */
export function useCollapsingHeader() {
  const [header] = useState(() => {
    const offset = new Animated.Value(0)
    // Pulling the list beyond its top is no way down.
    const down = offset.interpolate({
      inputRange: [0, 1],
      outputRange: [0, 1],
      extrapolateLeft: 'clamp',
    })
    let broughtBack = 0
    const back = new Animated.Value(broughtBack)
    const hidden = Animated.diffClamp(Animated.add(down, back), 0, held)
    // Phones move the header by themselves, and have JavaScript draw it again once the list rests. By then
    // that must know each way that was taken: reading the clamp has it follow.
    offset.addListener(() => hidden.toJSON())
    return {
      /** Follows the list. */
      offset,
      header: {
        opacity: hidden.interpolate({
          inputRange: [0, goneAt],
          outputRange: [1, 0],
          extrapolate: 'clamp',
        }),
      },
      page: {
        transform: [{ translateY: Animated.multiply(hidden, -rise.by / rise.at) }],
      },
      /** Shows it wherever the list stands, as if that had been scrolled up. */
      comeBack() {
        broughtBack -= held
        back.setValue(broughtBack)
      },
    }
  })
  const [, redraw] = useReducer((count: number) => count + 1, 0)
  return { ...header, redraw }
}
