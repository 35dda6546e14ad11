/*
 * Shows the help topics for one paired device, and a recovery button if its code is that of Flex.
 * The device comes with the route, its `odmCode` from the live state, and together they decide the
 * topic categories. Texts come through `useContent`, and the body is drawn from the loaded page.
 * The header stands outside that body, so the person can go back even when loading fails.
 */
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { DeviceType, OdmCode } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { StyleSheet, View } from 'react-native'
import { useLiveDevice } from '../devices/state/useLiveDevice'
import { HelpCenterCategory } from '../help/HelpCenterCategory'
import { SelectedDeviceHeader } from '../widgets/SelectedDeviceHeader'
import {
  FETCH_ALL_DEVICE_TROUBLESHOOTING,
  troubleshootingDefaults,
} from './deviceTroubleshootingPage'
import type { TroubleshootingRoutes } from './troubleshootingRoutes'

type Props = NativeStackScreenProps<TroubleshootingRoutes, 'DEVICE_TROUBLESHOOTING'>

/**
 * Corvessa devices have one category whatever `isFlex` says; all other types share the Glisane
 * one. A Flex device gets a second one beside it, `device_management_glisane_ble_connection_flex`.
 */
function helpCategories(type: DeviceType, isFlex: boolean) {
  if (type === DeviceType.Corvessa) return ['device_management_corvessa_ble_connection']
  const topics = 'device_management_glisane_ble_connection'
  return isFlex ? [topics, `${topics}_flex`] : [topics]
}

/** What to do when a paired device does not connect. Devices made by Flex can be recovered. */
export function DeviceTroubleshootingScreen({ navigation, route }: Props) {
  // The navigator opens only if `hasDevice` agrees, so a device can be counted on here.
  const { device } = route.params
  const content = useContent(FETCH_ALL_DEVICE_TROUBLESHOOTING, 'DeviceTroubleshootingScreen')
  // Follows the live state rather than the route's copy: once the connection records are gone, the
  // code no longer equals Flex, and both the button and the extra category disappear.
  const isFlex = useLiveDevice(device, 'odmCode') === OdmCode.Flex
  return (
    <ContentPage
      label="device-troubleshooting"
      header={
        <PeltoHeader title={content.page?.title} left={<BackArrow />} right={<AccountAndCart />} />
      }
      content={content}
      busyLabel="device-troubleshooting-busy"
      errorLabel="device-troubleshooting-error"
    >
      {page => (
        <>
          <View style={styles.body}>
            <View style={styles.head}>
              <SelectedDeviceHeader device={device} />
            </View>
            <HelpCenterCategory
              categoryNames={helpCategories(device.deviceType, isFlex)}
              grouped={false}
            />
          </View>
          {isFlex && (
            <View style={styles.foot} {...accessibility('device-troubleshooting-recover-btn')}>
              <QVButton
                block
                btnText={withDefaults(page, troubleshootingDefaults).recover_device_button_text}
                onPress={() => navigation.push('DEVICE_RECOVER', { device })}
              />
            </View>
          )}
        </>
      )}
    </ContentPage>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: colors.primaryGray },
  head: { padding: 20 },
  foot: { paddingVertical: 12, paddingHorizontal: 20, backgroundColor: colors.white },
})
