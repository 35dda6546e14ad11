import { type ComponentRef, createContext, useRef } from 'react'
import { ScrollView, type ScrollViewProps, type View } from 'react-native'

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
  // On Android the keyboard that comes with the focus takes its room from the form.
  function keepShown() {
    const { field = null, at = 0 } = shown.current ?? {}
    if (Date.now() - at < keyboardMs) scrollTo(field)
  }
  return (
    <ShowContext value={show}>
      <ScrollView
        ref={scroller}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        onLayout={keepShown}
        {...props}
      />
    </ShowContext>
  )
}
