import { type ColorValue, useWindowDimensions, View } from 'react-native'
import Svg, { Circle, G, Path, Text, TSpan } from 'react-native-svg'
import { accessibility } from '../accessibility'
import { fontFamily } from '../tokens/typography'
import {
  type GaugeLabel,
  gaugeFrame,
  labelAngle,
  labelOffset,
  placeValue,
  segmentStart,
} from './gauge'

type Props = {
  /** The scale, from the lowest value to the highest */
  labels: GaugeLabel[]
  /** Of each part between two labels */
  colors?: ColorValue[]
  currentValue?: number
  /** In the middle */
  title?: string
  text?: string
  /** Ends the test identifiers of these two */
  accId?: string
  /** As wide as the window unless given */
  width?: number
  backgroundColor?: ColorValue
  textColor?: ColorValue
  labelTextColor?: ColorValue
  /** Keeps the labels at the left further away from the arc. */
  spacing?: boolean
  /** Of what is not reached */
  defaultColor?: ColorValue
  /** Makes the title the larger text. */
  reverseStyle?: boolean
  /** The label that the value has reached is bolder, and those beyond it are grey. */
  enableBold?: boolean
  strokeWidth?: number
  /** Of the labels */
  fontSize?: number
}

/** A half circle that is coloured up to a value. */
export function SemiCircle({
  labels,
  colors = [],
  currentValue = 0,
  title,
  text,
  accId = '',
  width,
  backgroundColor,
  textColor,
  labelTextColor = textColor,
  spacing = true,
  defaultColor = '#818181',
  reverseStyle = false,
  enableBold = true,
  strokeWidth = 8,
  fontSize = 12,
}: Props) {
  const window = useWindowDimensions()
  const area = width ?? window.width
  const segments = labels.length - 1
  if (segments < 1) return null

  const { height, middle, at, arc } = gaugeFrame(area, strokeWidth)
  const { active, angle } = placeValue(labels, currentValue)
  const marker = at(angle)
  const markerColor = colors[Math.max(0, active - 1)] ?? defaultColor
  const large = { fontSize: 18, fontFamily: fontFamily.regular }
  const little = { fontSize: 10, fontFamily: fontFamily.light }
  const centred = { x: middle.x, textAnchor: 'middle', fill: textColor } as const

  return (
    <View
      accessible
      role="img"
      aria-label={[title, text].filter(Boolean).join(' ') || labels[active]?.valueLabel}
      style={{ width: area, backgroundColor }}
    >
      <Svg width={area} height={height}>
        <Text
          {...centred}
          {...(reverseStyle ? large : little)}
          y={middle.y - (reverseStyle ? 25 : 32)}
          {...accessibility(`title-${accId}`)}
        >
          {title}
        </Text>
        <Text
          {...centred}
          {...(reverseStyle ? little : large)}
          y={middle.y - 8}
          {...accessibility(`text-${accId}`)}
        >
          {text}
        </Text>

        {labels.slice(1).map(({ value }, index) => {
          const [start, end] = [segmentStart(index, segments), labelAngle(index + 1, segments)]
          const color = index < active ? (colors[index] ?? defaultColor) : defaultColor
          const line = { fill: 'none', strokeWidth }
          return (
            <G key={value}>
              <Path {...line} d={arc(start, end)} stroke={color} />
              {/* A value that a label names lies in the gap after it. */}
              {index === active - 1 && angle > end && (
                <Path {...line} d={arc(angle, end)} stroke={defaultColor} />
              )}
            </G>
          )
        })}

        {labels.map(({ value, valueLabel, percentage }, index) => {
          const point = at(labelAngle(index, segments))
          const offset = labelOffset(index, segments, spacing)
          const color = enableBold && index > active ? '#B2B2B2' : labelTextColor
          return (
            <Text
              key={value}
              x={point.x + offset.x}
              y={point.y + offset.y}
              fontSize={fontSize}
              fontFamily={fontFamily.light}
              fill={color}
            >
              <TSpan
                dx={offset.shift}
                fontFamily={enableBold && index === active ? fontFamily.regular : fontFamily.light}
              >
                {`${valueLabel} `}
              </TSpan>
              {percentage && <TSpan>{percentage}</TSpan>}
            </Text>
          )
        })}

        <Circle
          cx={marker.x}
          cy={marker.y}
          r={5}
          strokeWidth={strokeWidth}
          stroke={markerColor}
          fill={markerColor}
        />
      </Svg>
    </View>
  )
}
