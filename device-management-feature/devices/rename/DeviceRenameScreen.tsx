import { useDeviceStore } from '@qv/device-records/devices/deviceStore'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { useDevicesInstead } from '../../navigation/useDevicesInstead'
import { FETCH_ALL_DEVICE_RENAME, renameDefaults } from './deviceRenamePage'
import { RenameForm } from './RenameForm'

/** Gives a saved device a name of the person's own. It stays on the phone. */
export function DeviceRenameScreen({
  navigation,
  route,
}: NativeStackScreenProps<DeviceRoutes, 'DEVICE_RENAME'>) {
  const serialNumber = route.params?.device?.serialNumber
  // The route's record may be older than the stored one, and the device may be gone.
  const device = useDeviceStore(s => s.devices.find(it => it.serialNumber === serialNumber))
  const content = useContent(FETCH_ALL_DEVICE_RENAME, 'DeviceRenameScreen')
  useDevicesInstead(!device)

  // Of two presses on "save" the second would leave the page below as well.
  const leave = () => {
    if (navigation.isFocused()) navigation.goBack()
  }

  return (
    <ContentPage
      label="device-rename"
      header={
        <PeltoHeader title={content.page?.title} left={<BackArrow />} right={<AccountAndCart />} />
      }
      content={content}
      busyLabel="device-rename-busy"
      errorLabel="device-rename-error"
    >
      {(page, { entries }) =>
        device && (
          <RenameForm
            key={serialNumber}
            device={device}
            texts={withDefaults({ ...page, ...entries.common }, renameDefaults)}
            leave={leave}
          />
        )
      }
    </ContentPage>
  )
}
