import { type ComponentRef, createContext, useEffect, useEffectEvent, useRef } from 'react'
import { Keyboard, ScrollView, type ScrollViewProps, type View } from 'react-native'

type Show = (field: ComponentRef<typeof View> | null) => void

/** Brings a field of the form into view. */
export const ShowContext = createContext<Show>(() => {})

/** Of what stands above a field that was brought into view */
const above = 24

/** Within this time after a field has taken the focus, the keyboard is there. */
const keyboardMs = 1000

/** Where the fields of a form scroll: the keyboard hides none, and a wrong one comes into view. */
export function FormScroll(props: ScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null)
  const shown = useRef<{ field: Parameters<Show>[0]; at: number }>(undefined)
  const show: Show = field => {
    shown.current = { field, at: Date.now() }
    scrollTo(field)
  }
  const scrollTo: Show = field => {
    const content = scroller.current?.getInnerViewRef()
    if (content)
      field?.measureLayout(content, (_, top) =>
        scroller.current?.scrollTo({ y: Math.max(0, top - above) }),
      )
  }
  // The keyboard that comes with the focus would cover what is said below the field.
  function keepShown() {
    const { field = null, at = 0 } = shown.current ?? {}
    if (Date.now() - at < keyboardMs) scrollTo(field)
  }
  const aboveKeyboard = useEffectEvent(keepShown)
  useEffect(() => {
    const keyboard = Keyboard.addListener('keyboardDidShow', () => aboveKeyboard())
    return () => keyboard.remove()
  }, [])
  return (
    <ShowContext value={show}>
      <ScrollView
        ref={scroller}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        // On iPhones a page's foot lies below the keyboard, which a pull takes away.
        keyboardDismissMode="interactive"
        // On Android the form gets smaller a moment after the event.
        onLayout={keepShown}
        {...props}
      />
    </ShowContext>
  )
}
