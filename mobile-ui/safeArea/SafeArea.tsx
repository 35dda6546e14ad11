import { createContext, type ReactNode, useContext } from 'react'
import { View, type ViewProps } from 'react-native'
import {
  type Edge,
  type EdgeInsets,
  SafeAreaInsetsContext,
  useSafeAreaInsets,
} from 'react-native-safe-area-context'

const everyEdge: readonly Edge[] = ['top', 'right', 'bottom', 'left']

type Props = ViewProps & {
  /** Those that it keeps free; all by default */
  edges?: readonly Edge[]
}

/** The phone's own insets; `useSafeAreaInsets` gives those that no frame around keeps free yet. */
const WholeInsets = createContext<EdgeInsets | null>(null)

/**
 * Keeps its content clear of the notch and of the phone's lower edge. It tells what it holds, so
 * that each edge is kept free once, however many of these lie in each other.
 */
export function SafeArea({ edges = everyEdge, style, children, ...props }: Props) {
  const insets = useSafeAreaInsets()
  const { top, right, bottom, left } = insets
  const whole = useContext(WholeInsets) ?? insets
  const keep = (edge: Edge, inset: number) => (edges.includes(edge) ? inset : 0)
  const padding = {
    paddingTop: keep('top', top),
    paddingRight: keep('right', right),
    paddingBottom: keep('bottom', bottom),
    paddingLeft: keep('left', left),
  }
  const rest = {
    top: top - padding.paddingTop,
    right: right - padding.paddingRight,
    bottom: bottom - padding.paddingBottom,
    left: left - padding.paddingLeft,
  }
  return (
    <View style={[style, padding]} {...props}>
      <WholeInsets value={whole}>
        <SafeAreaInsetsContext value={rest}>{children}</SafeAreaInsetsContext>
      </WholeInsets>
    </View>
  )
}

/** Around the content of a `Modal`: it covers the phone, whatever frames it is drawn in. */
export function OutsideSafeArea({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets()
  const whole = useContext(WholeInsets) ?? insets
  return <SafeAreaInsetsContext value={whole}>{children}</SafeAreaInsetsContext>
}
