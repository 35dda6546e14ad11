/*
 * Puts shared alerts, busy panels, widgets and treatment views on one page, fed with made-up data.
 * Alerts are kept as draw functions by name; a press hands one to `show`, and the panel's buttons
 * pass their result back through `answer`. Most results end as a short text in `last`, shown under
 * the buttons, so that a press can be seen to have arrived. The busy panels use `run` with a timer
 * in place of real work. The treatments in the horizontal list are the exception to the made-up
 * data: they come from the app's store.
 */
import { TreatmentSummaryView } from '@qv/achievements-feature/views/TreatmentSummaryView'
import { BluetoothOffAlert } from '@qv/device-management-feature/alerts/BluetoothOffAlert'
import {
  ChargingCheckFailedAlert,
  NotChargingAlert,
} from '@qv/device-management-feature/alerts/ChargerAlerts'
import { DeviceDisconnectedAlert } from '@qv/device-management-feature/alerts/DeviceDisconnectedAlert'
import { TreatmentsHorizontalList } from '@qv/device-management-feature/treatments/cards/TreatmentsHorizontalList'
import { BatteryIndicator } from '@qv/device-management-feature/widgets/BatteryIndicator'
import { CircularProgress } from '@qv/device-management-feature/widgets/CircularProgress'
import { SelectedDeviceHeader } from '@qv/device-management-feature/widgets/SelectedDeviceHeader'
import { SelectList } from '@qv/device-management-feature/widgets/SelectList'
import { AccountErrorAlert } from '@qv/device-records/alerts/AccountErrorAlert'
import type { Device } from '@qv/device-records/devices/Device'
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import type { TreatmentLog } from '@qv/device-records/treatments/TreatmentLog'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { CustomAlert, CustomAlertStyle } from '@qv/mobile-ui/alerts/CustomAlert'
import { Distractor } from '@qv/mobile-ui/alerts/Distractor'
import { Loader } from '@qv/mobile-ui/alerts/Loader'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { ChecklistIcon } from '@qv/mobile-ui/icons/runIcons'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import type { Answer } from '@qv/mobile-ui/overlay/showOverlay'
import { DataHeader } from '@qv/mobile-ui/page/DataHeader'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { h5, small } from '@qv/mobile-ui/tokens/typography'
import { systemSettings } from '@qv/platform/systemSettings'
import { DeviceSubType, DeviceType, OdmCode } from '@qv/qde-engine/protocol/enumerations'
import { type ReactNode, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'
import { DraggableRows } from './DraggableRows'

/**
 * The name is used as the serial number as well, and as the React key of the headers below, so
 * each sample needs a name of its own.
 */
const aDevice = (deviceType: DeviceType, name: string): Device => ({
  serialNumber: name,
  deviceType,
  name,
  syncRequired: false,
  muteAudio: false,
})
/**
 * The order matters: the two "device away" alerts take the face device from index 0 and the body
 * device from index 1. The second name is long, which shows how a header copes with little room.
 */
const devices = [
  aDevice(DeviceType.Glisane, 'Ava’s Glisane'),
  aDevice(DeviceType.Corvessa, 'The Corvessa beside the bathroom mirror'),
]

/**
 * Builds a zone log programmed for 30. The alert counts default to 0, so zone(area, 12, 0, 3) is a
 * zone that ran for 12 of 30 with no pressure alerts and three movement alerts.
 */
const zone = (
  areaBitField: number,
  duration: number,
  pressureAlertCount = 0,
  movementAlertCount = 0,
) => ({ areaBitField, duration, pressureAlertCount, movementAlertCount, programmedDuration: 30 })

/**
 * Four zones of 30 make up the programmed 120. Between them they cover a full run, a full run with
 * pressure alerts, one cut short with movement alerts, and one that never ran. The other samples
 * are derived from this one.
 */
const treatment: TreatmentLog = {
  name: 'Default',
  date: 0,
  isAccent: false,
  programmedDuration: 120,
  zones: [zone(0b1111, 30), zone(0x15010, 30, 2), zone(0xfc0000, 12, 0, 3), zone(0x2a020, 0)],
  hasKexiScore: true,
  kexiScore: 84,
  kexiScoreMessage: 'Well done: three of four areas had their time.',
}
/**
 * The keys are button labels and also the values of the treatmentName state. "Complete" rebuilds
 * each zone with the full 30, which also resets its alert counts to 0. The spreads leave the base
 * sample untouched.
 */
const treatments: Record<string, TreatmentLog> = {
  'With a score': treatment,
  Complete: {
    ...treatment,
    kexiScore: 100,
    zones: treatment.zones.map(it => zone(it.areaBitField, 30)),
  },
  'Without a score': { ...treatment, hasKexiScore: false, kexiScoreMessage: '' },
}

/** What all device and achievements screens share: each can be put up or looked at here. */
export function SharedViewsPage() {
  // `show` puts up a panel from a draw function; `run` takes a piece of work along with what to do
  // when it is done or has failed.
  const { show, run } = usePanels()
  const [last, setLast] = useState('Nothing pressed yet')
  // Only the header's own look depends on this; the rows below it stay in place either way.
  const [isExpanded, setExpanded] = useState(true)
  // The index of the sort choice, kept on the page so that the list opens next time with the last
  // choice marked.
  const [chosen, setChosen] = useState(0)
  // Must start as one of the keys of `treatments`, so that a button is marked from the beginning.
  const [treatmentName, setTreatmentName] = useState('With a score')
  // Returns a handler instead of acting at once. say('Closed') can therefore be called while
  // drawing, and the text is set only on the press.
  const say = (text: string) => () => setLast(text)
  // Whatever the app has stored, possibly nothing, so the list may be empty.
  const ofMaker = useOrvantaTreatmentStore(s => s.orvantaTreatments)

  // Each entry draws one alert and wraps its handlers in `answer`, which ties a press to the panel
  // that is up. The keys are the button labels, in this order. "No account" is also looked up by
  // name further down, for work that fails, so renaming it means changing that place too.
  const alerts: Record<string, (answer: Answer) => ReactNode> = {
    'No Bluetooth': answer => (
      <BluetoothOffAlert
        onGoToSettingsPress={answer(systemSettings.openBluetooth)}
        onCancelPress={answer(say('Cancelled'))}
        onTryAnywayPress={answer(say('Tried anyway'))}
      />
    ),
    'No account': answer => (
      <AccountErrorAlert
        onClosePress={answer(say('Closed'))}
        onNavigatePress={answer(say('Left'))}
        onRetryPress={answer(say('Tried again'))}
      />
    ),
    'Face device away': answer => (
      <DeviceDisconnectedAlert
        device={devices[0] as Device}
        onClosePress={answer(say('Closed'))}
        onRetryPress={answer(say('Tried again'))}
      />
    ),
    'Body device away': answer => (
      <DeviceDisconnectedAlert
        device={devices[1] as Device}
        onRetryPress={answer(say('Tried again'))}
        linkButtonText="Give up this routine"
        onLinkPress={answer(say('Gave up'))}
      />
    ),
    'Not charging': answer => (
      <NotChargingAlert
        onClosePress={answer(say('Closed'))}
        onRetryPress={answer(say('Tried again'))}
      />
    ),
    'Charger unknown': answer => (
      <ChargingCheckFailedAlert
        onClosePress={answer(say('Closed'))}
        onRetryPress={answer(say('Tried again'))}
      />
    ),
    // The cross is hidden, so the two buttons are the choices given here. Cancel calls answer()
    // without an action, which leaves the text in `last` as it was.
    Warning: answer => (
      <CustomAlert
        hideClose
        style={CustomAlertStyle.warning}
        title="Remove this device?"
        message="Its presets leave this phone, too."
        buttons={[
          { text: 'Remove', onButtonPress: answer(say('Removed')) },
          { text: 'Cancel', variant: 'outlined', isCancel: true, onButtonPress: answer() },
        ]}
      />
    ),
    // The opposite case: no buttons at all, just the handler for closing.
    Information: answer => (
      <CustomAlert
        style={CustomAlertStyle.info}
        title="Good to know"
        message="Without buttons, the cross is the way out."
        onClosePress={answer()}
        buttons={[]}
      />
    ),
    // The items are known by index alone, so their order is what `chosen` means. This function
    // closes over `chosen` from the render in which the button was pressed: after picking "Name, A
    // to Z" the next opening marks index 1.
    Choice: answer => (
      <SelectList
        title="Sort by"
        selectedIndex={chosen}
        items={['None', 'Name, A to Z', 'Name, Z to A', ''].map((label, index) => ({
          label,
          onPress: answer(() => setChosen(index)),
        }))}
        onClosePress={answer()}
      />
    ),
  }

  // Shows the busy panel around two seconds of pretended work. With true it ends in the text
  // "Saved", with false in the account alert.
  const work = (isFine: boolean) =>
    run({
      color: getDeviceColors(DeviceType.Glisane, DeviceSubType.Undefined, 'US').distractor,
      message: 'Saving your treatment',
      // A function, not a promise, so the timer starts when the work is begun. The flag picks
      // which callback the timer gets: resolve after 2000 ms, or reject after the same time.
      work: () => new Promise((resolve, reject) => setTimeout(isFine ? resolve : reject, 2000)),
      done: say('Saved'),
      // Replaces the busy panel's outcome with a second panel. The cast is needed where a lookup
      // in a Record may be typed as undefined; it holds as long as the key exists in `alerts`.
      failed: () => show(alerts['No account'] as (answer: Answer) => ReactNode),
    })

  // No work stands behind this panel, so nothing ends it by itself, unlike `work` above. Its one
  // button is the way to answer it. It goes through `show` directly, with the transparent overlay
  // style as second argument.
  const endless = () =>
    show(
      answer => (
        <Distractor
          message="Starting your treatment"
          buttons={[{ text: 'End treatment', onButtonPress: answer(say('Ended')) }]}
        />
      ),
      OverlayStyle.Transparent,
    )

  // The fallback satisfies the type of the lookup, as the buttons can only set names that exist in
  // `treatments`.
  const shownTreatment = treatments[treatmentName] ?? treatment
  return (
    <>
      <Text style={h5}>Over the page</Text>
      <View style={benchStyles.row}>
        {Object.entries(alerts).map(([name, draw]) => (
          <BenchButton key={name} label={name} quiet run={() => show(draw)} />
        ))}
        <BenchButton label="Busy" quiet run={() => work(true)} />
        <BenchButton label="Busy, then failed" quiet run={() => work(false)} />
        <BenchButton label="Busy until ended" quiet run={endless} />
      </View>
      <Text style={[small, benchStyles.muted]}>{last}</Text>

      <Text style={h5}>Widgets</Text>
      {devices.map(device => (
        <SelectedDeviceHeader key={device.name} device={device} />
      ))}
      <View style={[benchStyles.card, styles.widgets]}>
        {[5, 25, 50, 90].map(level => (
          <View key={level} style={styles.battery}>
            <BatteryIndicator batteryPercentage={level} odmCode={OdmCode.Flex} />
          </View>
        ))}
        <View style={styles.loader}>
          <Loader color={colors.glisanePrimaryB} />
        </View>
        {[0, 40, 100].map(progressPercent => (
          <CircularProgress
            key={progressPercent}
            size={60}
            strokeWidth={6}
            rotation={90}
            blockingSize={24}
            backgroundColor={colors.primaryN40}
            progressColor={colors.secondaryA80}
            progressPercent={progressPercent}
          />
        ))}
      </View>
      <DataHeader
        showExpand
        icon={ChecklistIcon}
        title="Areas completed"
        isExpanded={isExpanded}
        onExpandPress={() => setExpanded(!isExpanded)}
      />
      <DraggableRows />

      <Text style={h5}>Treatments</Text>
      <View style={styles.wide}>
        <TreatmentsHorizontalList
          treatments={ofMaker}
          displayType="details"
          onPress={it => setLast(`Opened ${it.name}`)}
          onRunPress={it => setLast(`Ran ${it.name}`)}
        />
      </View>

      <Text style={h5}>Treatment summary</Text>
      <View style={benchStyles.row}>
        {Object.keys(treatments).map(name => (
          <BenchButton
            key={name}
            label={name}
            quiet
            selected={name === treatmentName}
            run={() => setTreatmentName(name)}
          />
        ))}
      </View>
      <View style={styles.wide}>
        <TreatmentSummaryView
          treatmentLog={shownTreatment}
          kexiScoreMessageLinkText="How is this worked out?"
          onKexiScoreMessageLinkPress={say('Asked about the score')}
        />
      </View>
    </>
  )
}

/**
 * The battery and the loader are given boxes of fixed size, while the progress circles bring their
 * own through `size`. The row wraps, so widgets that do not fit go on to the next line.
 */
const styles = StyleSheet.create({
  widgets: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  battery: { width: 24, height: 24 },
  loader: { width: 40, height: 40 },
  // As wide as on its own screen
  wide: { marginHorizontal: -16 },
})
