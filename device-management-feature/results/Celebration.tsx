import { MovingView } from '@qv/platform/motion'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

const paper = ['#FDCF8A', '#F2A6D6', '#99D6EA', '#9CE29C', '#B48AF0', '#FFFFFF']

/** Where each piece of paper comes down, its way and its turn; shares of the width and of the way */
const pieces = Array.from({ length: 36 }, (_, index) => ({
  color: paper[index % paper.length],
  left: (index * 0.381966) % 1,
  fall: 0.55 + ((index * 0.618034) % 0.45),
  drift: ((index * 0.7548777) % 1) - 0.5,
  turns: 1 + (index % 3),
  delayMs: (index * 53) % 500,
}))

/** Paper that rains once over the top of the page. People who want less motion do not get it. */
export function Celebration() {
  const { width } = useWindowDimensions()
  return (
    <View style={[styles.frame, { height: width }]} aria-hidden pointerEvents="none">
      {pieces.map(({ color, left, fall, drift, turns, delayMs }) => (
        <MovingView
          key={left}
          style={[styles.piece, { left: left * width, backgroundColor: color }]}
          motions={[
            {
              from: { opacity: 1, transform: 'translateY(0px) translateX(0px) rotate(0deg)' },
              to: {
                opacity: 0,
                transform: `translateY(${Math.round(fall * width)}px) translateX(${Math.round(drift * 80)}px) rotate(${turns * 360}deg)`,
              },
              ms: 2400,
              delayMs,
              stays: true,
            },
          ]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  piece: { position: 'absolute', top: -14, width: 8, height: 14, borderRadius: 2 },
})
