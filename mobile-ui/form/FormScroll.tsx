import { type ComponentRef, createContext, useRef } from 'react'
import { ScrollView, type ScrollViewProps, type View } from 'react-native'

type Show = (field: ComponentRef<typeof View> | null) => void

/** Brings a field of the form into view. */
export const ShowContext = createContext<Show>(() => {})

/** Of what stands above a field that was brought into view */
const above = 24

/** Where the fields of a form scroll: the keyboard hides none, and a wrong one comes into view. */
export function FormScroll(props: ScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null)
  const show: Show = field => {
    const content = scroller.current?.getInnerViewRef()
    if (content)
      field?.measureLayout(content, (_, top) =>
        scroller.current?.scrollTo({ y: Math.max(0, top - above) }),
      )
  }
  return (
    <ShowContext value={show}>
      <ScrollView
        ref={scroller}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...props}
      />
    </ShowContext>
  )
}
