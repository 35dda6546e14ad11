import { type ReactNode, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import Svg, { G } from 'react-native-svg'

/** Where people hold their face, beside the height of the view and that of the window */
const place = { middle: 0.4, height: 0.4 }

const face = { height: 280 }

/** Draws from the middle of the face, in units of which it is 200 wide and 280 high. */
export function FaceLayer({ children }: { children: ReactNode }) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const scale = (useWindowDimensions().height * place.height) / face.height
  return (
    <View
      pointerEvents="none"
      aria-hidden
      onLayout={event => setSize(event.nativeEvent.layout)}
      style={StyleSheet.absoluteFill}
    >
      <Svg width={width} height={height}>
        <G transform={`translate(${width / 2} ${height * place.middle}) scale(${scale})`}>
          {children}
        </G>
      </Svg>
    </View>
  )
}
