/*
 * Lists the actions for a facial device: following a treatment that is running, opening or
 * starting one from the cards, going to the library and seeing the score history. Treatments come
 * from two stores and are joined into one row. Whether the device is at work is watched, as it
 * decides if the follow button is there. Details needed only for a press are read when it happens,
 * through `getLiveDevice` and the store's `getState`.
 */
import type { Device } from '@qv/device-records/devices/Device'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { useActiveTreatmentsStateStore } from '@qv/qde-engine/stores/activeTreatmentsStore'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useMemo } from 'react'
import { View } from 'react-native'
import { logDeviceEvent } from '../../deviceLog'
import { useDeviceColors } from '../../look/useDeviceColors'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { openRunningTreatment } from '../../quickStart/openRunningTreatment'
import { KexiScoreHistoryWidget } from '../../scores/history/KexiScoreHistoryWidget'
import { TreatmentCardDisplayType } from '../../treatments/cards/TreatmentCard'
import { TreatmentsHorizontalList } from '../../treatments/cards/TreatmentsHorizontalList'
import { useRunTreatment } from '../../treatments/run/useRunTreatment'
import { getLiveDevice, useIsAtWork } from '../state/useLiveDevice'
import type { OverviewTexts } from './deviceOverviewPage'
import { LibraryEntrance } from './LibraryEntrance'
import { overviewStyles as styles } from './overviewStyles'

/**
 * Names the screen and not this component, so that events from here are logged under the page the
 * person sees.
 */
const source = 'DeviceOverviewScreen'

/** What a person does with a facial device */
export function FacialOverview({ device, texts }: { device: Device; texts: OverviewTexts }) {
  const navigation = useNavigation<NavigationProp<DeviceRoutes & ReactNavigation.RootParamList>>()
  const look = useDeviceColors(device)
  const isAtWork = useIsAtWork(device)
  const run = useRunTreatment(source)
  const title = useSharedText('myTreatments', 'My Treatments')
  // Each selector takes a single field, so other changes in these stores do not render the page
  // again.
  const mine = useMyTreatmentStore(s => s.myTreatments)
  const standard = useOrvantaTreatmentStore(s => s.orvantaDefaultTreatment)
  const accent = useOrvantaTreatmentStore(s => s.orvantaDefaultAccentTreatment)
  // The standard treatment opens the row and the accent treatment closes it, with the person's own
  // between them: two of their own make four cards. The memo keeps the same array until one of its
  // sources changes.
  const treatments = useMemo(() => [standard, ...mine, accent], [standard, mine, accent])

  // Looks up the running treatment at the time of the press. The store is read without
  // subscribing, so the steps of a treatment do not render this page each time.
  function follow() {
    const live = getLiveDevice(device)
    logDeviceEvent('DM_Glisane_Lumbra_Details_Launch', source, {}, live)
    // The states are kept by the id of the live device, not by the serial number that names the
    // stored one.
    const { treatmentStates } = useActiveTreatmentsStateStore.getState()
    openRunningTreatment(navigation, device, treatmentStates.get(live?.id ?? ''))
  }

  // The follow button is there only while the device is at work. The cards stay in either case: a
  // press on a card opens its details, while its run button starts the treatment directly.
  return (
    <>
      {isAtWork && (
        <View style={styles.follow}>
          <QVButton
            block
            btnText={texts.glisane_lumbra_button_text}
            btnAccessibilityLabel="device-overview-follow-btn"
            onPress={follow}
          />
        </View>
      )}
      <View style={styles.section}>
        <Heading style={[styles.title, styles.aboveWideCards]}>{title}</Heading>
        <TreatmentsHorizontalList
          treatments={treatments}
          displayType={TreatmentCardDisplayType.details}
          onPress={treatment =>
            navigation.navigate('TREATMENT_DETAILS', {
              device,
              treatment,
              isAdding: false,
              isReadOnly: false,
              isModal: false,
              isInitialRoute: false,
            })
          }
          onRunPress={treatment => {
            // Logged before the start, so the press is recorded whatever becomes of the run.
            logDeviceEvent(
              'Device_Management_Run_Treatment',
              source,
              { treatment },
              getLiveDevice(device),
            )
            // `run` goes on by itself after the press, and `void` marks that its promise is left
            // unawaited on purpose.
            void run(device, treatment)
          }}
        />
      </View>
      <LibraryEntrance
        label="device-overview-library-btn"
        picture={texts.combined_treatment_library_background_imageConnection}
        title={texts.combined_treatment_library_title}
        onPress={() =>
          navigation.navigate('TREATMENT_MANAGEMENT', {
            isInitialRoute: false,
            device,
            isAdding: false,
            isModal: false,
          })
        }
      />
      <KexiScoreHistoryWidget deviceColors={look} device={device} displayType="summary" />
    </>
  )
}
