/*
 * Shows a running step: its picture with buttons on top, the list of steps and the controls below.
 * Device data decides whether the low serum banner appears, and the banner pushes the buttons down
 * through `top`. The height of the list is measured here and handed with `top` to Tour, which
 * covers the page while tour.place is set. Presses on the help and insights buttons are logged and
 * then passed to the shared run page.
 */
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { InsightsIcon, QuestionIcon } from '@qv/mobile-ui/icons/runIcons'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useDemoModeStore } from '../../../demoModeStore'
import { logDeviceEvent, logScreenView } from '../../../deviceLog'
import { getLiveDevice, useLiveDevice } from '../../../devices/state/useLiveDevice'
import { useLiveData } from '../../../devices/state/useLiveSession'
import { hasInsights } from '../hasInsights'
import { useRoutineRunPage, useRunSteps } from '../RoutineRunContext'
import { RoundButton } from './RoundButton'
import { RunControls } from './RunControls'
import { StepList } from './StepList'
import { Tour } from './Tour'

/**
 * The banner's height is used for its style and for `top`, the insights size for the button and
 * the least height of the scene. Tour does not read them: its 27 is half of 54.
 */
const sizes = { banner: 56, insights: 54 }

/** A step as it runs */
export function StepView() {
  const { run, device, routine, texts, tour, insights } = useRoutineRunPage()
  const { currentStep } = useRunSteps()
  const { width } = useWindowDimensions()
  // Stays 0 until the first layout, and follows the list when it is expanded or closed.
  const [listHeight, setListHeight] = useState(0)
  // Undefined while the device has told nothing, which counts as not low.
  const isLow = useLiveData(device, 'lowSerumDetected') ?? false
  const help = useSharedText('help', 'Help')
  // Where the buttons begin: 10, or 66 below the banner.
  const top = 10 + (isLow ? sizes.banner : 0)
  // Reads the step index from the store at the time of the press. That needs no subscription, so a
  // new index does not redraw the view on this account.
  const log = (event: string) =>
    logDeviceEvent(
      event,
      'RoutineRunScreen',
      { routine, activeStepIndex: run.view.getState().activeStepIndex },
      getLiveDevice(device),
    )

  // The scene takes the room that the list and controls leave, but at least 84, or 140 with the
  // banner. The insights button then ends 20 above the list, and the toggle of StepList, which
  // stands out by 12, still has 8 to spare.
  return (
    <View style={styles.page}>
      {/* The open list of steps leaves its buttons free, with its own between them. */}
      <View style={[styles.scene, { minHeight: top + sizes.insights + 20 }]}>
        <Image
          source={currentStep?.area.runImageUrl}
          contentFit="cover"
          contentPosition="top"
          style={{ width, aspectRatio: 0.862 }}
        />
        {isLow && <LowSerumBanner />}
        <View style={[styles.left, { top }]}>
          <RoundButton
            label="routine-run-tour-btn"
            name={help}
            icon={QuestionIcon}
            size={44}
            backgroundColor={addAlpha(colors.primaryWhite, 0.75)}
            onPress={() => {
              log('Device_Management_Show_Tooltips')
              // The first tip has place 0, so the check for showing Tour compares with undefined;
              // a plain truth check would leave out this tip.
              tour.go(0)
            }}
          />
        </View>
        {hasInsights() && (
          <View style={[styles.right, { top }]}>
            <RoundButton
              label="routine-run-insights-btn"
              name={texts.vanticInsightsTitle}
              icon={InsightsIcon}
              size={sizes.insights}
              backgroundColor={addAlpha(colors.primaryWhite, 0.75)}
              onPress={() => {
                log('Device_Management_Vantic_Insights_Show')
                insights.open()
                logScreenView('VANTIC_INSIGHTS')
              }}
            />
          </View>
        )}
        <DemoLabel top={top + 7} />
      </View>
      <View
        style={styles.list}
        onLayout={({ nativeEvent }) => setListHeight(nativeEvent.layout.height)}
      >
        <StepList />
      </View>
      <RunControls />
      {tour.place !== undefined && (
        <Tour place={tour.place} onPlace={tour.go} top={top} listHeight={listHeight} />
      )}
    </View>
  )
}

/**
 * Mounted only while serum is low, so a warning that comes back mounts it anew and hands its text
 * to useAnnounced again.
 */
function LowSerumBanner() {
  const { routine, texts } = useRoutineRunPage()
  const text = {
    [CorvessaRoutineType.restore]: texts.lowSerumWarningBannerRestoreText,
    [CorvessaRoutineType.revitalize]: texts.lowSerumWarningBannerRevitalizeText,
    [CorvessaRoutineType.recover]: texts.lowSerumWarningBannerRecoverText,
  }[routine.type]
  useAnnounced(text)
  return (
    <View role="alert" style={styles.banner} {...accessibility('routine-run-low-serum')}>
      <Image
        source={texts.lowSerumWarningBannerIconUrl}
        contentFit="contain"
        style={styles.bannerIcon}
      />
      <Text numberOfLines={2} style={styles.bannerText}>
        {text}
      </Text>
    </View>
  )
}

function DemoLabel({ top }: { top: number }) {
  const { device, texts } = useRoutineRunPage()
  const isDemo = useDemoModeStore(s => s.enabled)
  const isTandrel = useLiveDevice(device, 'subType') === DeviceSubType.Tandrel
  // Returns only after the hooks above: they have to run in the same order on every render, also
  // when demo mode is switched.
  if (!isDemo || !texts.demoModeLabel) return null
  // The colour tells the device types apart: one for Tandrel, another for the rest, also while the
  // type is unknown.
  const color = addAlpha(isTandrel ? colors.secondaryE80 : colors.secondaryA90, 0.8)
  return (
    <View style={[styles.demo, { top, backgroundColor: color }]}>
      <Text style={styles.demoText}>{texts.demoModeLabel}</Text>
    </View>
  )
}

/**
 * The picture keeps its proportions and can be higher than the scene: a width of 390 makes it 452
 * high. The scene cuts off what is left over at the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryWhite },
  scene: { flex: 1, overflow: 'hidden' },
  list: { flexShrink: 1 },
  left: { position: 'absolute', left: 10 },
  right: { position: 'absolute', right: 10 },
  banner: {
    position: 'absolute',
    top: 0,
    right: 0,
    left: 0,
    height: sizes.banner,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    backgroundColor: addAlpha(colors.warningBackground, 0.75),
  },
  bannerIcon: { width: 24, height: 24 },
  bannerText: { ...textStyles.bodyMedium, flex: 1, color: colors.primaryBlack },
  demo: {
    position: 'absolute',
    alignSelf: 'center',
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 18,
  },
  demoText: { ...textStyles.bodyMediumBold, color: colors.primaryWhite },
})
