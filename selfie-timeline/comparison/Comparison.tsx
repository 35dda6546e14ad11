/*
 * Shows two selfies either over each other with a slider or side by side, and leads the person
 * from the share button to the captured picture. The chosen mode decides which view carries
 * `sharing.region`, so what is captured is the view on screen. A press on share passes the checks,
 * opens the sheet for that pair, and only an accepted answer calls `sharing.share()`. While its
 * step is 'capture', the layout changes to what the picture should contain and a flash fades over
 * it.
 */
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { MovingView } from '@qv/platform/motion'
import { phone } from '@qv/platform/phone'
import { pictureSource } from '@qv/services/content/picture'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { Color } from '../selfies/Color'
import { SelfieFileSystem } from '../selfies/selfieFiles'
import { SelfiePhotoCompareSlide } from '../slide/SelfiePhotoCompareSlide'
import { CompareButtons } from './CompareButtons'
import { DaysApart, SelfieDates } from './ComparisonTexts'
import { checkSharing } from './checkSharing'
import { logAnswer, useInteractionEvent } from './comparisonEvents'
import { type ComparisonPage, component } from './comparisonPage'
import { slideSize, tileSize } from './comparisonSizes'
import { type Mode, ModeButtons } from './ModeButtons'
import { ShareSheet } from './ShareSheet'
import { SideBySideSelfies } from './SideBySideSelfies'
import type { SelfiePair } from './selfiePair'
import { flashMs, type useSharedPicture } from './useSharedPicture'

type Props = {
  page: ComparisonPage
  pair: SelfiePair | undefined
  /**
   * The parent owns the sharing state. This component attaches `region` to the view to capture,
   * reads `step` and calls `share`.
   */
  sharing: ReturnType<typeof useSharedPicture>
}

export function Comparison({ page, pair, sharing }: Props) {
  const window = useWindowDimensions()
  const [mode, setMode] = useState<Mode>('overlay')
  // Zoom and offset are kept here because SideBySideSelfies is unmounted in overlay mode; they
  // would otherwise be lost at each switch. As shared values they can change during a gesture
  // without rendering this component again.
  const zoom = useSharedValue(1)
  const offset = useSharedValue({ x: 0, y: 0 })
  const onInteract = useInteractionEvent(mode)
  /** Whose sharing the person is asked about */
  const [asked, setAsked] = useState<SelfiePair>()
  // During the capture the mode is locked, the legal text is shown and, in overlay mode, the dates
  // below the picture are hidden.
  const isShared = sharing.step === 'capture'

  const wanted = slideSize(window, phone.platform === 'android')
  /** What the texts leave of it */
  const [room, setRoom] = useState(wanted.height)
  // `room` begins at the wanted height and then follows `onLayout`. The smaller of the two counts,
  // since a measurement made before the window changed may exceed the new wanted height.
  const height = Math.min(wanted.height, room)
  // Keeps the proportions of the wanted size. If 300 by 400 is wanted and 320 of height is left,
  // the width becomes 320 / 400 * 300 = 240.
  const width = (height / wanted.height) * wanted.width
  const tile = tileSize(window)

  function askToShare() {
    // `checkSharing` comes last, so it runs only with a pair at hand and no sharing under way.
    if (!pair || sharing.step !== 'none' || !checkSharing(pair, page)) return
    Logger.event('Selfie_Timeline_Share_Photo_Open', component, undefined, 'click')
    // Keeps the pair itself and not a mere flag: the sheet is open only while `asked` is the very
    // object in `pair`, so a change of pair closes it and consent never carries over.
    setAsked(pair)
  }
  // Called while rendering, this returns the handler for one answer. Closing the sheet through
  // `onClose` clears `asked` too, but logs no answer.
  const answer = (answer: 'Accept' | 'Cancel') => () => {
    if (!asked) return
    // Cleared before sharing starts, so the sheet is told to close first, and a later press finds
    // nothing asked and is not logged again.
    setAsked(undefined)
    logAnswer(answer)
    if (answer === 'Accept') void sharing.share()
  }

  const texts = { page, pair }
  return (
    <SafeArea edges={['bottom']} style={styles.page}>
      <ModeButtons
        page={page}
        mode={mode}
        // The picture is taken of what is in view.
        onSelect={next => !isShared && setMode(next)}
      />
      {mode === 'overlay' ? (
        <>
          <View
            style={[styles.room, { height: wanted.height }]}
            onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
          >
            <View ref={sharing.region} collapsable={false} style={{ width, height }}>
              {pair && (
                <SelfiePhotoCompareSlide
                  windowWidth={width}
                  windowHeight={height}
                  selfie1={SelfieFileSystem.platformDependentFilePath(pair.after.base64)}
                  selfie2={pair.before.base64}
                  resizeMode="contain"
                  gestureHandlingEnabled
                  isCaptured
                  shareView={isShared}
                  renderDateDelta={() => <DaysApart {...texts} />}
                  renderDateOverlay={() => (
                    <SelfieDates
                      {...texts}
                      label="s-t-photo-compare-overlay"
                      style={styles.datesOnPicture}
                    />
                  )}
                  sliderHandleUrl={pictureSource(page.half_face_view_slider_handleConnection)?.uri}
                  sliderHandleYOffset={130}
                  shareLegalCopy={page.selfie_share_copy_1}
                  userDidInteract={onInteract}
                />
              )}
            </View>
            {isShared && <Flash />}
          </View>
          <DaysApart {...texts} />
          <SelfieDates
            {...texts}
            label="s-t-photo-compare-overlay"
            style={[
              { width: Math.max(width, datesWidth) },
              styles.dates,
              isShared && styles.hidden,
            ]}
          />
        </>
      ) : (
        <View>
          <View
            ref={sharing.region}
            collapsable={false}
            style={[styles.region, isShared && styles.sharedRegion]}
          >
            <SideBySideSelfies {...{ pair, tile, zoom, offset, onInteract }} />
            <DaysApart {...texts} />
            <SelfieDates
              {...texts}
              label="s-t-photo-compare"
              style={{ width: 2 * tile.width + tile.gap }}
            />
            {isShared && <Text style={styles.legal}>{page.selfie_share_copy_1}</Text>}
          </View>
          {isShared && <Flash />}
        </View>
      )}
      <CompareButtons page={page} onShare={askToShare} />
      <ShareSheet
        page={page}
        isOpen={asked !== undefined && asked === pair}
        onClose={() => setAsked(undefined)}
        onCancel={answer('Cancel')}
        onAccept={answer('Accept')}
      />
    </SafeArea>
  )
}

/** What two dates beside each other need, however narrow the selfies above them are */
const datesWidth = 170

/** As when a picture is taken */
const Flash = () => <MovingView motions={[fading]} style={styles.flash} />
/**
 * The length comes from `useSharedPicture`, so the hook and the fade share one value.
 */
const fading = { from: { opacity: 1 }, to: { opacity: 0 }, ms: flashMs, stays: true }

/**
 * `flexShrink` on `room` lets the picture give way to the texts, which is what `onLayout`
 * measures. `hidden` uses opacity so that the dates keep their space; removing them would change
 * the room, and with it the picture's size, in the middle of a capture.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  room: { flexShrink: 1, alignItems: 'center', marginBottom: 5 },
  flash: { ...StyleSheet.absoluteFill, backgroundColor: Color.PRIMARY_GHOST },
  dates: { alignSelf: 'center' },
  datesOnPicture: { paddingHorizontal: 10, paddingBottom: 10 },
  hidden: { opacity: 0 },
  region: {
    alignItems: 'center',
    gap: 5,
    paddingVertical: 10,
    backgroundColor: Color.PRIMARY_GHOST,
  },
  sharedRegion: { backgroundColor: 'white' },
  legal: { ...textStyles.bodyXSmall, textAlign: 'center', color: Color.NEUTRAL_60 },
})
