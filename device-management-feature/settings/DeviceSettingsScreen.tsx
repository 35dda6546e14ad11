/*
 * Draws the settings page of one device within the common page frame. The device in the route goes
 * through useStoredDevice, and its result is what the page works with. The texts come from the
 * content query, and the two meet in DeviceSettings once the content has loaded.
 */
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useStoredDevice } from '../devices/useStoredDevice'
import type { DeviceRoutes } from '../navigation/deviceRoutes'
import { useDevicesInstead } from '../navigation/useDevicesInstead'
import { useDeviceContent } from '../page/useDeviceContent'
import { DeviceSettings } from './DeviceSettings'
import { FETCH_ALL_DEVICE_SETTINGS, settingsDefaults } from './deviceSettingsPage'

/** Shows and changes what a person can set on one of their devices. */
export function DeviceSettingsScreen({
  route,
}: NativeStackScreenProps<DeviceRoutes, 'DEVICE_SETTINGS'>) {
  // The route may have been opened without parameters, in which case there is no device either.
  const given = route.params?.device
  const device = useStoredDevice(given)
  const content = useDeviceContent(FETCH_ALL_DEVICE_SETTINGS, 'DeviceSettingsScreen')
  // True when there is no device to show. The body below is guarded by the same value and draws
  // nothing then.
  useDevicesInstead(!device)

  return (
    <ContentPage
      label="device-settings"
      header={
        <PeltoHeader
          title={content.page && (content.page.title || settingsDefaults.title)}
          left={<BackArrow />}
          right={<AccountAndCart />}
        />
      }
      content={content}
      busyLabel="device-settings-busy"
      errorLabel="device-settings-error"
    >
      {(page, { entries }) =>
        device && (
          <DeviceSettings
            device={device}
            texts={withDefaults(
              { ...page, ...entries.states, ...entries.common },
              settingsDefaults,
            )}
          />
        )
      }
    </ContentPage>
  )
}
