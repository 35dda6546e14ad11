/*
 * Lists the paired devices and passes the chosen one on, together with the treatment from the
 * route params. `selectAction` decides the way: a run navigates straight to the run page, while a
 * save first looks through the device's slots and then either shows an alert or goes on to the
 * colour page. Texts are read from the content laid over defaults. The button for pairing a new
 * device stands below the list even when that is empty.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow, CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PlusIcon } from '@qv/mobile-ui/icons/markIcons'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NavigationProp, RouteProp } from '@react-navigation/native'
import { FlatList, StyleSheet, View } from 'react-native'
import { belongsToAnother } from '../../devices/belongsToAnother'
import { DeviceCard } from '../../devices/DeviceCard'
import {
  getDeviceTreatmentSlot,
  useDeviceTreatmentSlotStore,
} from '../../devices/treatmentSlotStore'
import { useDeviceContent } from '../../page/useDeviceContent'
import { useUpdateDeviceTreatmentsRouteStore } from '../../routeStores'
import type { PresetRoutes } from '../presets/presetRoutes'
import type { RunTreatmentRoutes } from '../run/runTreatmentRoutes'
import { TreatmentDeviceSelectAction } from './treatmentDeviceSelect'
import {
  deviceSelectDefaults,
  FETCH_ALL_TREATMENT_DEVICE_SELECT,
} from './treatmentDeviceSelectPage'

/** Two stacks have this page, each with a way of its own on. */
type Props = {
  /**
   * The intersection lets one `navigate` be typed for the run page and the colour page alike,
   * whichever stack shows this page.
   */
  navigation: NavigationProp<RunTreatmentRoutes & PresetRoutes & ReactNavigation.RootParamList>
  route: RouteProp<RunTreatmentRoutes, 'TREATMENT_DEVICE_SELECT'>
}

/**
 * On which device a treatment runs, or which one keeps it. All that are paired can be chosen, but for
 * another person's.
 */
export function TreatmentDeviceSelectScreen({ navigation, route }: Props) {
  const { treatment, selectAction, isInitialRoute } = route.params
  // The filter stands outside the selector on purpose. Inside it would return a new array each
  // time, which the store's hook takes for a change.
  const devices = useDeviceStore(s => s.devices).filter(it => !belongsToAnother(it))
  const content = useDeviceContent(FETCH_ALL_TREATMENT_DEVICE_SELECT, 'TreatmentDeviceSelectScreen')
  // `written` is `false` until the content is ready, and `|| {}` below then leaves just the
  // defaults. The common entry is spread last, so it wins where both have the same key.
  const written = content.status === 'ready' && { ...content.page, ...content.entries.common }
  const texts = withDefaults(written || {}, deviceSelectDefaults)
  const { showOne } = usePanels()

  function run(device: Device) {
    // Whether the device is connected is not asked here, so one that is out of reach also goes on
    // to the run page.
    const params = { isInitialRoute: false, device, treatment, isLumbra: false }
    navigation.navigate('TREATMENT_RUN', params)
  }

  function save(device: Device) {
    // The slots matter only at the press, so they are read once and the page does not render again
    // when they change.
    const { deviceTreatmentSlots } = useDeviceTreatmentSlotStore.getState()
    // A match ends the save with the alert. The name is inserted through a function because a
    // plain string would have its `$` patterns expanded: “Glow $& more” would become “Glow $1
    // more”. The message has no default, hence the `?.`.
    if (getDeviceTreatmentSlot(device.serialNumber, treatment.id, deviceTreatmentSlots))
      return showOne(answer => (
        <CustomAlert
          style="error"
          title={texts.already_exists_alert_title}
          message={texts.already_exists_alert_message?.replace('$1', () => treatment.name)}
          onClosePress={answer()}
          buttons={[{ text: texts.ok_string, variant: 'outlined', onButtonPress: answer() }]}
        />
      ))
    const chosen = { device, treatment }
    // This page is in the stack that the store opens, so only the page changes.
    const goOn = () =>
      navigation.navigate('DEVICE_TREATMENT_COLOR_SELECT', { ...chosen, isInitialRoute: false })
    useUpdateDeviceTreatmentsRouteStore.open(
      { navigate: goOn },
      'DEVICE_TREATMENT_COLOR_SELECT',
      chosen,
    )
  }

  function choose(device: Device) {
    // Both values are compared by name because `treatmentRun` is 0, which a truthiness check would
    // treat as no action. Any other value does nothing.
    if (selectAction === TreatmentDeviceSelectAction.treatmentRun) run(device)
    else if (selectAction === TreatmentDeviceSelectAction.treatmentSave) save(device)
  }

  // The header has no title until the page content is there, so a default title does not flash up
  // first. The list is centred only when empty, for the sake of its headline.
  return (
    <ContentPage
      label="treatment-device-select"
      header={
        <PeltoHeader
          title={content.page && texts.title}
          left={isInitialRoute ? <CloseButton /> : <BackArrow />}
        />
      }
      content={content}
      busyLabel="treatment-device-select-busy"
      errorLabel="treatment-device-select-error"
    >
      {() => (
        <>
          <FlatList
            data={devices}
            keyExtractor={({ serialNumber }) => serialNumber}
            renderItem={({ item, index }) => (
              <DeviceCard device={item} index={index} onPress={() => choose(item)} />
            )}
            ItemSeparatorComponent={Separator}
            ListEmptyComponent={
              <ContentText style={styles.empty}>{texts.no_paired_devices_headline}</ContentText>
            }
            style={styles.page}
            contentContainerStyle={devices.length === 0 && styles.centered}
          />
          <PageFoot>
            <QVButton
              block
              variant="outlined"
              icon={<PlusIcon color={colors.primaryBlack} />}
              btnText={texts.pair_new_device_button_text}
              btnAccessibilityLabel="treatment-device-select-pair-btn"
              onPress={() => navigation.navigate('DEVICE_PAIRING_STACK')}
            />
          </PageFoot>
        </>
      )}
    </ContentPage>
  )
}

/**
 * Defined outside the component to keep its identity; a new function at each render would mount
 * every separator again.
 */
const Separator = () => <View style={styles.separator} />

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  centered: { flexGrow: 1, justifyContent: 'center' },
  empty: {
    ...textStyles.headlineSmall_H6,
    padding: 32,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  separator: { height: 1 },
})
