/*
 * Shows a page of content about a device and, at its button, starts the routine that the page
 * names. The content supplies the texts, the picture and the id of a routine, while the routine
 * itself comes from the shared store, so both must be there before a press leads anywhere. A press
 * passes through the lookup, the log, the Bluetooth gate and `withoutRunningSession`, in that
 * order, and ends by pushing the route of the run on top of this page.
 */
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { sameId } from '@qv/device-records/sameId'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { pictureSource } from '@qv/services/content/picture'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useBluetoothGate } from '../../bluetooth/useBluetoothGate'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { useDeviceColors } from '../../look/useDeviceColors'
import { useDeviceContent } from '../../page/useDeviceContent'
import type { RunRoutineRoutes } from '../run/runRoutineRoutes'
import { isLedByHand, withoutRunningSession } from '../run/useRunRoutine'
import { FETCH_ALL_SAMPLE_ROUTINE, sampleRoutineDefaults } from './sampleRoutinePage'

/** A short routine that shows a new owner what their device does. */
export function SampleRoutineScreen({
  navigation,
  route,
}: NativeStackScreenProps<RunRoutineRoutes, 'SAMPLE_ROUTINE'>) {
  const { device } = route.params
  const content = useDeviceContent(FETCH_ALL_SAMPLE_ROUTINE, 'SampleRoutineScreen')
  const look = useDeviceColors(device)
  const withBluetooth = useBluetoothGate()
  // The page is undefined until its content is there, so an empty object takes its place and the
  // lines below can read `texts` at any time.
  const texts = withDefaults(content.page ?? {}, sampleRoutineDefaults)
  const picture = pictureSource(texts.imageConnection)

  // Reads the store at the press instead of subscribing to it, so the lookup sees the routines of
  // that moment and changes to them do not render the page again. If none has the id from the
  // content, the press ends here: nothing is logged and no route is pushed.
  function run() {
    const routine = useOrvantaCorvessaRoutineStore
      .getState()
      .orvantaRoutines.find(it => sameId(it.id, texts.sample_routine_id ?? ''))
    if (!routine) return
    // Logged ahead of both gates, so the event counts presses for which a routine was found, not
    // runs that began.
    logDeviceEvent(
      'Device_Management_Run_Sample_Routine',
      'SampleRoutineScreen',
      { routine },
      getLiveDevice(device),
    )
    withBluetooth(() =>
      withoutRunningSession(device, () =>
        navigation.push('ROUTINE_RUN', {
          device,
          manual: isLedByHand(device),
          routine,
          isInitialRoute: false,
          isSampleRoutine: true,
        }),
      ),
    )
  }

  // The header waits for `content.page` itself, because `texts.title` has a default that would
  // otherwise show before the real title. The box appears when either of its two texts is there.
  return (
    <ContentPage
      label="corvessa-sample-routine-page"
      header={<PeltoHeader title={content.page && texts.title} left={<CloseButton />} />}
      content={content}
      busyLabel="corvessa-sample-routine-busy"
      errorLabel="corvessa-sample-routine-error"
    >
      {() => (
        <>
          <LinearGradient colors={[look.gradientLight, look.gradientDark]} style={styles.page}>
            <ScrollView bounces={false}>
              {picture && <Image source={picture} contentFit="cover" style={styles.picture} />}
              <ContentText style={styles.instructions}>{texts.instructions}</ContentText>
              {(texts.you_will_need_header || texts.you_will_need_text) && (
                <View style={styles.box}>
                  <Heading style={styles.boxTitle}>{texts.you_will_need_header}</Heading>
                  <ContentText style={styles.boxText}>{texts.you_will_need_text}</ContentText>
                </View>
              )}
            </ScrollView>
          </LinearGradient>
          <PageFoot>
            <QVButton
              block
              btnText={texts.run_routine_button_text}
              btnAccessibilityLabel="corvessa-sample-routine-run-btn"
              onPress={run}
            />
          </PageFoot>
        </>
      )}
    </ContentPage>
  )
}

/**
 * The picture takes its height from its width: at 375 points wide it is 375 × 18 / 25 = 270 high.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  picture: { width: '100%', aspectRatio: 25 / 18 },
  instructions: {
    ...textStyles.bodyLarge,
    padding: 20,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  box: {
    gap: 8,
    marginHorizontal: 20,
    marginBottom: 24,
    padding: 20,
    backgroundColor: colors.white,
  },
  boxTitle: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  boxText: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
