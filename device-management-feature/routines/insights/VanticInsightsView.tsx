/*
 * Lays out a body device's readings as three graph cards, a serum meter and two counters. Readings
 * and colours come in as props, while the texts are fetched here and may be absent, which leaves
 * headings empty but the graphs in place. The same texts feed `explain`, so a press opens an alert
 * only where there is a description. `Part` is the pressable beneath every element, and `Card`
 * adds a coloured background and a head row to it.
 */
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { SerumMeterState, type VanticData } from '@qv/qde-engine/stores/vanticStore'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import type { ReactNode } from 'react'
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { AccelerationGraph } from './AccelerationGraph'
import { MicroCurrentGraph } from './MicroCurrentGraph'
import { SerumMeter } from './SerumMeter'
import { serumNeedle } from './traces'
import { VoltageGraph } from './VoltageGraph'
import {
  FETCH_VANTIC_INSIGHTS,
  type InsightTexts,
  insightDefaults,
  serumTexts,
} from './vanticInsightsPage'

type Props = {
  isTandrel: boolean
  deviceColors: DeviceColors
  /** How often the running session has become gentler */
  ccEventCount: number
  liveRenderData: Readonly<VanticData>
  /**
   * Given apart from the live data because the two can differ: `LiveInsights` passes Disabled for
   * a session without serum. Meter, texts and warning must all follow this one.
   */
  serumMeterState: SerumMeterState
}

/**
 * Used for the dot and for the extra width of its graph, which have to change together.
 */
const dotSize = 16

/** What a body device measures while it works. A press on anything explains it. */
export function VanticInsightsView({
  isTandrel,
  deviceColors: look,
  ccEventCount,
  liveRenderData: live,
  serumMeterState,
}: Props) {
  const window = useWindowDimensions()
  // Without its texts the view shows what it measures all the same.
  const content = useContent(FETCH_VANTIC_INSIGHTS, 'VanticInsightsView')
  // While loading there are no texts at all, not even defaults, so a default is not shown and then
  // replaced. Once loading has ended the defaults fill the gaps, also when no page came.
  const texts: InsightTexts =
    content.status === 'loading' ? {} : withDefaults(content.page ?? {}, insightDefaults)
  const serum = serumTexts(texts)[serumMeterState]
  const lowSerum = useSharedText('lowSerum', 'Add some gel')
  // The state is checked first because `serumNeedle` also calls a reading low when there is no
  // baseline yet. `SerumMeter` makes the same call with the same values, so the spoken warning and
  // the needle's colour agree.
  const hasLowSerum =
    serumMeterState === SerumMeterState.Active &&
    serumNeedle(live.serumDataAverage, live.baselineSerumCurrent).isLow
  const { showOne } = usePanels()
  // The panels are padded on both sides. With a padding of 16, a window of 390 would leave 358.
  const width = window.width - 2 * Layout.DEFAULT_PADDING
  // Spread into each graph before its own properties, so a graph can still replace one of these,
  // as the current graph does with its width. A width of 360 gives a height of 72.
  const plot = {
    width,
    height: width / 5,
    backgroundColor: colors.primaryWhite,
    graphBackgroundColor: look.graphBackground,
    axisLineColor: colors.primaryWhite,
  }
  // In capitals, so that the comparison with 'TH' below holds whatever case the localization
  // gives. There the meter keeps the corvessa palette even for a Tandrel.
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY).toUpperCase()

  // Returns the press handler instead of acting itself, so it can be called while rendering.
  // Without a description the handler does nothing; a missing title does not stop the alert.
  const explain = (title?: string, description?: string) => () => {
    if (!description) return
    showOne(answer => (
      <CustomAlert title={title} message={description} onClosePress={answer()} buttons={[]} />
    ))
  }
  // The element's name is also the beginning of its text keys: 'voltage' leads to `voltage_header`
  // and `voltage_description`. Renaming one means renaming the fields of the content as well.
  const card = (element: 'micro_current' | 'voltage' | 'acceleration') => ({
    label: `vantic-insights-${element}`,
    title: texts[`${element}_header`],
    onPress: explain(texts[`${element}_header`], texts[`${element}_description`]),
  })
  // The count does not depend on the texts and shows even while they load.
  const tile = (element: 'comfort_events' | 'micro_current_adjustments', count: number) => (
    <Part
      label={`vantic-insights-${element}`}
      onPress={explain(texts[`${element}_header`], texts[`${element}_description`])}
      style={styles.tile}
    >
      <FittingText fits numberOfLines={2} style={styles.tileTitle}>
        {texts[`${element}_header`]}
      </FittingText>
      <Text style={styles.count}>{count}</Text>
    </Part>
  )

  // The current graph is made a third of a dot wider and takes that third off again for its plot,
  // so its plot ends up as wide as the other graphs. The scales are fixed, 0 to 600 and -2 to 2,
  // so a line's height means the same from one report to the next; values beyond them are drawn at
  // the edge.
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <View style={styles.panel}>
        <Card {...card('micro_current')} color={look.graphBackground}>
          <MicroCurrentGraph
            {...plot}
            width={width + dotSize / 3}
            lineColors={look.uAGraphLine}
            fillColor={look.uAGraphFill}
            dotColor={look.uAGraphDot}
            dotSize={dotSize}
            min={0}
            max={600}
            currentData={live.uAData}
          />
        </Card>
        <Card {...card('voltage')} color={look.graphBackground}>
          <VoltageGraph
            {...plot}
            lineColor={look.voltageGraphLine}
            fillColor={look.voltageGraphFill}
            voltageData={live.voltageData}
          />
        </Card>
      </View>
      <View style={styles.row}>
        <Part
          label="vantic-insights-serum"
          name={hasLowSerum ? `${texts.serum_meter_header}: ${lowSerum}` : undefined}
          onPress={explain(serum.title, serum.description)}
          style={styles.meter}
        >
          <SerumMeter
            useTandrelColors={isTandrel && country !== 'TH'}
            width={window.width / 2}
            height={window.width / 2}
            state={serumMeterState}
            title={texts.serum_meter_header}
            label={serum.label}
            needleColor={look.primaryA}
            errorNeedleColor={colors.warningMain}
            baseline={live.baselineSerumCurrent}
            current={live.serumDataAverage}
          />
        </Part>
        <View style={styles.tiles}>
          {tile('comfort_events', ccEventCount)}
          {tile('micro_current_adjustments', live.uAAdjustmentCount)}
        </View>
      </View>
      <View style={styles.panel}>
        <Card
          {...card('acceleration')}
          color={look.graphBackground}
          beside={<Legend texts={texts} look={look} />}
        >
          <AccelerationGraph
            {...plot}
            xLineColor={look.accelerometerX}
            yLineColor={look.accelerometerY}
            zLineColor={look.accelerometerZ}
            min={-2}
            max={2}
            xData={live.xData}
            yData={live.yData}
            zData={live.zData}
          />
        </Card>
      </View>
    </ScrollView>
  )
}

type PartProps = {
  label: string
  /** For screen readers, where it shows more than it says */
  name?: string
  /**
   * Called without the press event, so a handler cannot come to depend on it.
   */
  onPress: () => void
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/**
 * The spread of `accessibility(label)` comes last, so where it sets a property that is also
 * written above it, its value wins.
 */
const Part = ({ label, name, onPress, style, children }: PartProps) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => onPress()}
    style={style}
    accessibilityLabel={name}
    {...accessibility(label)}
  >
    {children}
  </Pressable>
)

/**
 * `title` is the visible heading, whereas `label` and `name` go on to `Part`.
 */
type CardProps = PartProps & { title?: string; color: string; beside?: ReactNode }

/**
 * The style is set after the spread, so a `style` passed to a card has no effect; only `color`
 * changes its look.
 */
const Card = ({ title, color, beside, children, ...part }: CardProps) => (
  <Part {...part} style={{ backgroundColor: color }}>
    <View style={styles.cardHead}>
      <Text style={styles.title}>{title}</Text>
      {beside}
    </View>
    {children}
  </Part>
)

/**
 * The axis letter builds both keys: 'x' gives `accelerometerX` and `acceleration_x_axis_label`.
 * The cast is needed because `toUpperCase` returns a plain string. The colours are the ones the
 * graph gives its lines, so a swatch matches its line.
 */
const Legend = ({ texts, look }: { texts: InsightTexts; look: DeviceColors }) => (
  <View style={styles.legend}>
    <Text style={styles.legendTitle}>{texts.acceleration_legend_title}</Text>
    {(['x', 'y', 'z'] as const).map(axis => (
      <View
        key={axis}
        style={[
          styles.swatch,
          { backgroundColor: look[`accelerometer${axis.toUpperCase() as 'X' | 'Y' | 'Z'}`] },
        ]}
      >
        <Text style={styles.swatchLabel}>{texts[`acceleration_${axis}_axis_label`]}</Text>
      </View>
    ))}
  </View>
)

/**
 * The card's head wraps, so on a narrow screen the legend moves below the title instead of
 * squeezing it. The tiles take the width that the meter, half a window wide, leaves in the row,
 * and share its height evenly.
 */
const styles = StyleSheet.create({
  content: { gap: 12, paddingVertical: 12 },
  panel: { gap: 12, padding: Layout.DEFAULT_PADDING, backgroundColor: colors.white },
  cardHead: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 8,
  },
  title: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: Layout.DEFAULT_PADDING },
  meter: { backgroundColor: colors.white },
  tiles: { flex: 1, gap: 12 },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    backgroundColor: colors.white,
  },
  tileTitle: { ...textStyles.bodySmallBold, textAlign: 'center', color: colors.primaryBlack },
  count: { ...textStyles.headlineLarge_H4, color: colors.primaryBlack },
  legend: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  legendTitle: { ...textStyles.bodySmall, color: colors.primaryBlack },
  swatch: { width: 20, height: 16, alignItems: 'center', justifyContent: 'center' },
  swatchLabel: { ...textStyles.bodySmallBold, fontSize: 10, lineHeight: 14, color: colors.white },
})
