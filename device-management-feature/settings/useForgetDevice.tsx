/*
 * Asks whether a device should be forgotten and, if the answer is yes, disconnects it, removes its
 * record and leaves the page.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { lastWrite } from '@qv/services/storedState'
import { tellIfLost } from '@qv/services/tellIfLost'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { removeSavedDevice } from '../devices/removeSavedDevice'
import { getLiveDevice } from '../devices/state/useLiveDevice'
import type { DeviceRoutes } from '../navigation/deviceRoutes'
import { BLEDeviceService } from '../operations/BLEDeviceService'
import type { SettingsTexts } from './deviceSettingsPage'
import { logEvent } from './settingsLog'

/** Takes a device from this phone. The device itself keeps its owner. */
function forgetDevice(device: Device) {
  // Without a serial number nothing is removed, though the caller still leaves the page.
  if (!device.serialNumber) return
  // Looked up before anything is removed, because its id is needed both to disconnect and to drop
  // the connection.
  const live = getLiveDevice(device)
  if (live) {
    BLEDeviceService.disconnectFromDevice(live.id)
    useConnectionsStateStore.getState().removeDeviceConnection(live.id)
  }
  removeSavedDevice(device)
  // Must follow the removal, so that the last write is the one that the removal caused.
  void tellIfLost(lastWrite('device-storage'))
}

/** Asks first, and then leads past the device's own page to the one before. */
export function useForgetDevice(device: Device, texts: SettingsTexts) {
  const navigation = useNavigation<NavigationProp<DeviceRoutes>>()
  const { showOne } = usePanels()

  function forget() {
    forgetDevice(device)
    // Read before going back, while index still points to the settings. With DEVICE_SETTINGS at
    // index 2, routes[1] is DEVICE_OVERVIEW and a second step back follows. At index 0 the lookup
    // gives undefined, and one step is all.
    const { routes, index } = navigation.getState()
    navigation.goBack()
    if (routes[index - 1]?.name === 'DEVICE_OVERVIEW') navigation.goBack()
  }

  return function askToForget() {
    logEvent(device, 'Device_Management_Forget_Device')
    // The name is given through a function because replace would interpret signs such as $& in a
    // plain string. If this text is missing or empty, the alert shows forget_device_alert_message.
    const message = texts.forget_device_alert_message_v2?.replace('$1', () => device.name)
    showOne(answer => (
      <CustomAlert
        hideClose
        style="warning"
        title={texts.forget_device_alert_title}
        message={message || texts.forget_device_alert_message}
        buttons={[
          { text: texts.forget_device_alert_button_text, onButtonPress: answer(forget) },
          {
            text: texts.cancel_string,
            variant: 'outlined',
            isCancel: true,
            onButtonPress: answer(() => logEvent(device, 'Device_Management_Cancel')),
          },
        ]}
      />
    ))
  }
}
