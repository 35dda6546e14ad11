/*
 * Draws a face from vector shapes on a plain wall that fills its parent. The shapes lie around the
 * point 0,0 in the middle of the face, whose skin runs from -140 to 140 in height and 98 to either
 * side. What comes later covers what came before, so the hair at the back goes first, then neck,
 * shirt, skin and features, and last the strands over the edge of the face. Eyes and strands are
 * drawn once for each `side`, -1 and 1, which multiplies their x values.
 */
import { StyleSheet, View } from 'react-native'
import { Circle, Defs, LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg'
import { FaceLayer } from './FaceLayer'

/**
 * `skin` ends the gradients of both face and neck, so a change tints the two together. The tones
 * in which they begin are written at the gradients and have to be changed along with it.
 */
const colors = {
  wall: '#C9D3D6',
  hair: '#4A332B',
  hairShine: '#6B4A3C',
  skin: '#E9BC9C',
  shade: '#D29D7C',
  blush: '#DE8F79',
  brow: '#4F372E',
  lips: '#BE6A62',
  shirt: '#7C93A1',
}

/** Sits before the camera where there is none. */
export const DrawnFace = () => (
  <View style={styles.wall}>
    <FaceLayer>
      <Defs>
        <RadialGradient id="skin" cx="45%" cy="40%" r="70%">
          <Stop offset="0" stopColor="#F4CFB3" />
          <Stop offset="1" stopColor={colors.skin} />
        </RadialGradient>
        <LinearGradient id="neck" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#C38D6C" />
          <Stop offset="1" stopColor={colors.skin} />
        </LinearGradient>
        <RadialGradient id="cheek">
          <Stop offset="0" stopColor={colors.blush} stopOpacity="0.45" />
          <Stop offset="1" stopColor={colors.blush} stopOpacity="0" />
        </RadialGradient>
      </Defs>
      <Path
        d="M0 -178 C-90 -180 -128 -110 -122 -20 C-120 60 -140 110 -118 190 L118 190 C140 110 120 60 122 -20 C128 -110 90 -180 0 -178 Z"
        fill={colors.hair}
      />
      <Path
        d="M-42 95 L-42 170 C-70 195 -150 200 -185 250 L-200 700 L200 700 L185 250 C150 200 70 195 42 170 L42 95 Z"
        fill="url(#neck)"
      />
      <Path
        d="M-62 187 C-110 205 -160 212 -190 250 L-215 700 L215 700 L190 250 C160 212 110 205 62 187 C45 232 -45 232 -62 187 Z"
        fill={colors.shirt}
      />
      <Path
        d="M0 -140 C-72 -140 -100 -84 -98 -14 C-96 58 -58 138 0 140 C58 138 96 58 98 -14 C100 -84 72 -140 0 -140 Z"
        fill="url(#skin)"
      />
      <Circle cx={-55} cy={42} r={32} fill="url(#cheek)" />
      <Circle cx={55} cy={42} r={32} fill="url(#cheek)" />
      {[-1, 1].map(side => (
        <Eye key={side} side={side} />
      ))}
      <Path
        d="M-6 -8 C-8 16 -18 34 -15 43 C-11 51 11 51 15 43"
        fill="none"
        stroke={colors.shade}
        strokeWidth={3.5}
        strokeLinecap="round"
      />
      <Path
        d="M-32 80 C-18 70 -8 71 0 75 C8 71 18 70 32 80 C18 98 -18 98 -32 80 Z"
        fill={colors.lips}
      />
      <Path d="M-32 80 C-12 84 12 84 32 80" fill="none" stroke="#96504A" strokeWidth={2} />
      {[-1, 1].map(side => (
        <Strand key={side} side={side} />
      ))}
    </FaceLayer>
  </View>
)

/** From the parting down to the ear */
const Strand = ({ side }: { side: number }) => (
  <>
    <Path
      d={`M0 -134 C${side * 44} -130 ${side * 88} -92 ${side * 96} -8 C${side * 100} 30 ${side * 92} 52 ${side * 96} 76 L${side * 118} 60 L${side * 122} -40 C${side * 122} -120 ${side * 70} -174 0 -174 Z`}
      fill={colors.hair}
    />
    <Path
      d={`M${side * 22} -158 C${side * 62} -150 ${side * 92} -118 ${side * 104} -76`}
      fill="none"
      stroke={colors.hairShine}
      strokeWidth={5}
      strokeLinecap="round"
    />
  </>
)

/**
 * The white comes first, then iris, pupil, light, lash line and brow. The lash line runs from 19
 * to 67 and so reaches past both corners of the white, at 20 and 65.
 */
function Eye({ side }: { side: number }) {
  // Mirrors a distance from the middle: 43 puts the pupil at 43 or -43. The light on it adds its 3
  // after that, so it lies at 46 and -40, to the right in both eyes.
  const x = (of: number) => side * of
  return (
    <>
      <Path
        d={`M${x(20)} -14 C${x(30)} -29 ${x(54)} -29 ${x(65)} -13 C${x(52)} -3 ${x(32)} -3 ${x(20)} -14 Z`}
        fill="#FFFFFF"
      />
      <Circle cx={x(43)} cy={-15} r={9.5} fill="#5E7A6B" />
      <Circle cx={x(43)} cy={-15} r={4.5} fill="#1E1E1E" />
      <Circle cx={x(43) + 3} cy={-18} r={2} fill="#FFFFFF" />
      <Path
        d={`M${x(19)} -14 C${x(30)} -30 ${x(54)} -30 ${x(67)} -14`}
        fill="none"
        stroke="#3A2A24"
        strokeWidth={3.5}
        strokeLinecap="round"
      />
      <Path
        d={`M${x(16)} -43 C${x(30)} -54 ${x(54)} -55 ${x(71)} -41`}
        fill="none"
        stroke={colors.brow}
        strokeWidth={7}
        strokeLinecap="round"
      />
    </>
  )
}

/**
 * Laid out absolutely, the wall takes no room from its neighbours.
 */
const styles = StyleSheet.create({
  wall: { ...StyleSheet.absoluteFill, backgroundColor: colors.wall },
})
