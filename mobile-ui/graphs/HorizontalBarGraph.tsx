/*
 * Draws a horizontal bar graph whose bars scroll over a fixed grid, with the same row of axis
 * numbers above and below. The scale comes from getXAxisValues: its maxValue turns each bar's
 * value into a share of the width, and its ticks set both the numbers and the grid columns. The
 * only state is the last press, kept together with the data array it was made on, so a new array
 * brings back the tooltips that the data itself asks for. Labels take a fifth of the width in the
 * rows, the grid and the axis alike, which keeps the three aligned.
 */
import { type ReactNode, useState } from 'react'
import {
  type ColorValue,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
  View,
} from 'react-native'
import { accessibility } from '../accessibility'
import { FittingText } from '../button/FittingText'
import { ActivityIndicator } from '../overlay/ActivityIndicator'
import { colors } from '../tokens/colors'
import { fonts } from '../tokens/typography'
import { getXAxisValues, numberAbbreviationFormatter } from './barAxis'

/**
 * The label is compared when a bar is pressed, while rows are keyed by index, so two items may
 * share a label.
 */
export type GraphData = {
  /** Names the bar; those of one name show their tooltips together. */
  label: string
  /**
   * Zero and negative values get a bar of no width, but their row and label stay.
   */
  value: number
  /** For the caller's tooltip */
  displayValue?: string | number
  /** Shows the tooltip until a bar is pressed */
  tooltipShown?: boolean
}

type Props = {
  /** A list that is still empty shows as loading. */
  graphData: GraphData[]
  /** The distance of the ticks; without it they part the scale evenly. */
  multiple?: number
  /**
   * Also the number of grid columns. With 0 there are no ticks for a positive scale, and the
   * loading indicator shows instead of the graph.
   */
  noOfxAxisColumn?: number
  /** Leaves room beyond the longest bar */
  maxValueMultiplier?: number
  /**
   * When false the axis rows stay as empty strips of the same height, so the grid does not move.
   */
  showXAxisLabel?: boolean
  /** As high as its rows; else as there is room */
  isDynamicHeight?: boolean
  /**
   * Without it the bars are announced as images rather than buttons, and a press changes nothing
   * that can be seen.
   */
  renderTooltip?: (item: GraphData) => ReactNode
  background?: ColorValue
  yLabelStyle?: StyleProp<TextStyle>
  /**
   * Gives the visible text and the start of the spoken one; tooltips still go by the plain label.
   */
  yFormatLabel?: (item: GraphData) => string
  /**
   * Spread after the defaults, so it can replace the two-line limit, but a style in it is
   * overridden; use yLabelStyle for that.
   */
  yLabelOptions?: TextProps
  stylingColors?: Partial<typeof defaultColors>
  loadingIndicator?: ReactNode
}

/** A bar for each value, from top to bottom. */
export function HorizontalBarGraph({
  graphData,
  multiple,
  noOfxAxisColumn = 4,
  maxValueMultiplier = 1,
  showXAxisLabel = true,
  isDynamicHeight = true,
  renderTooltip,
  background,
  yLabelStyle,
  yFormatLabel = ({ label }) => label,
  yLabelOptions,
  stylingColors,
  loadingIndicator = <ActivityIndicator testID="horizontal-bar-graph-loading-view" />,
}: Props) {
  // The caller's colours win key by key; a key that is present but undefined also replaces its
  // default.
  const look = { ...defaultColors, ...stylingColors }
  const text = { color: look.colorsNeutral100 }
  // maxValue is above 0 even for data without a positive value, where it is 1, so the division for
  // a bar's share never has a zero divisor.
  const { maxValue, values } = getXAxisValues(
    graphData,
    multiple,
    noOfxAxisColumn,
    maxValueMultiplier,
  )
  // A label of undefined means that a press has closed the tooltips; it differs from no press at
  // all, where tooltipShown still counts.
  const [pressed, setPressed] = useState<{ graphData: GraphData[]; label?: string }>()
  // Arrays are compared by identity. A caller that builds a new array on each render therefore
  // loses the press whenever it renders again.
  const showsTooltip = ({ label, tooltipShown = false }: GraphData) =>
    pressed?.graphData === graphData ? label === pressed.label : tooltipShown
  // Pressing a bar whose tooltip shows closes it, and pressing another moves the tooltip there.
  // Either way tooltipShown is ignored from then on for this array.
  const press = (item: GraphData) =>
    setPressed({ graphData, label: showsTooltip(item) ? undefined : item.label })

  const frame = [styles.frame, { backgroundColor: look.colorsNeutral22 }]
  if (graphData.length === 0 || values.length === 0)
    return <View style={frame}>{loadingIndicator}</View>

  // One element used twice. The 0 ends where the plot starts, and each number is right-aligned in
  // a column as wide as a grid column, so it ends at the line it names.
  const axis = (
    <View style={styles.axis}>
      {showXAxisLabel && (
        <>
          <Text style={[styles.text, styles.zero, text]}>0</Text>
          {values.map(value => (
            <Text key={value} style={[styles.text, styles.tick, text]}>
              {numberAbbreviationFormatter(value)}
            </Text>
          ))}
        </>
      )}
    </View>
  )
  return (
    <View style={frame}>
      <View style={[styles.body, { backgroundColor: background ?? look.colorsEmptybackground }]}>
        {axis}
        <View
          testID="outerViewID"
          style={[
            styles.grid,
            isDynamicHeight ? { height: getListHeight(graphData.length) } : styles.filling,
          ]}
        >
          <View style={[styles.plot, { backgroundColor: look.colorsLightGrey01Bg }]}>
            {values.map(value => (
              <View
                key={value}
                style={[styles.column, { borderStartColor: look.colorsLightGrey01 }]}
              />
            ))}
          </View>
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            style={StyleSheet.absoluteFill}
            contentContainerStyle={styles.rows}
          >
            {graphData.map((item, index) => {
              // The raised row is needed because later rows are painted over earlier ones and
              // would cover a tooltip that hangs below its bar.
              const hasTooltip = renderTooltip !== undefined && showsTooltip(item)
              // A value of 25 on a scale up to 50 gives 0.5, a bar of 50%; negative values are
              // held at 0.
              const share = Math.max(0, item.value / maxValue)
              return (
                // biome-ignore lint/suspicious/noArrayIndexKey: two bars may have one name
                <View key={index} style={[styles.row, hasTooltip && styles.raised]}>
                  <FittingText
                    fits
                    numberOfLines={2}
                    {...yLabelOptions}
                    style={[styles.text, styles.label, text, yLabelStyle]}
                  >
                    {yFormatLabel(item)}
                  </FittingText>
                  <Pressable
                    accessibilityRole={renderTooltip ? 'button' : 'image'}
                    accessibilityLabel={`${yFormatLabel(item)}: ${item.displayValue ?? item.value}`}
                    focusable={Boolean(renderTooltip)}
                    onPress={() => press(item)}
                    style={styles.area}
                    {...accessibility(`item-bar-${index}-option`)}
                  >
                    <View
                      style={[
                        styles.bar,
                        { width: `${100 * share}%`, backgroundColor: look.colorsDarkBlue },
                      ]}
                    />
                    {hasTooltip && renderTooltip(item)}
                  </Pressable>
                </View>
              )
            })}
          </ScrollView>
        </View>
        {axis}
      </View>
    </View>
  )
}

/**
 * A row takes 45 points with its margin when the label is no higher than the bar. Three bars give
 * 210, of which the rows and their padding use 150.
 */
const getListHeight = (count: number) => 50 * count + 60

/**
 * The casts widen the types, so that stylingColors accepts any ColorValue for these keys.
 */
const defaultColors = {
  /** Behind the whole component */
  colorsNeutral22: colors.primary100 as ColorValue,
  /** Behind the graph, unless it has a `background` */
  colorsEmptybackground: colors.greybackground as ColorValue,
  /** All texts */
  colorsNeutral100: colors.neutral100 as ColorValue,
  /** The bars */
  colorsDarkBlue: colors.secondaryA80 as ColorValue,
  colorsLightGrey01Bg: colors.greybackground as ColorValue,
  /** The grid's lines */
  colorsLightGrey01: colors.neutral50 as ColorValue,
}

/**
 * The 20% of zero, label and plot's margin and the 80% of area belong together; changing one alone
 * shifts the bars against the grid and its numbers.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, height: '100%' },
  body: { flex: 1, paddingHorizontal: 16 },
  axis: { flexDirection: 'row', alignItems: 'center', height: 30 },
  text: { fontFamily: fonts.families.primary, fontSize: fonts.fontSize.md, textAlign: 'right' },
  zero: { width: '20%' },
  tick: { flex: 1 },
  // In a low frame it shrinks, and its rows scroll.
  grid: { flexShrink: 1, maxHeight: '85%' },
  filling: { flexGrow: 1 },
  plot: { flex: 1, flexDirection: 'row', marginStart: '20%' },
  column: { flex: 1, borderStartWidth: 1 },
  rows: { paddingTop: 10, paddingBottom: 5 },
  row: { flexDirection: 'row', alignItems: 'center' },
  raised: { zIndex: 1 },
  label: { width: '20%', marginBottom: 5, paddingHorizontal: 4 },
  area: { width: '80%' },
  bar: { height: 40, marginBottom: 5 },
})
