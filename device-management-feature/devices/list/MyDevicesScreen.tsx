/*
 * Lists the person's devices and offers ways to open one, pair another, get help and read about
 * products. The outer screen asks for the page's content and hands it to the page body, which
 * calls back with the entries, a reloading flag and a refresh function. From these the inner
 * component builds one scrolling list: the cards or an empty state, then the help row and the
 * product lines as its footer. Presses on a card and on a pairing button go through hooks that
 * settle consents, sign-in and the like before they navigate.
 */
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { RefreshControl } from '@qv/platform/refreshControl'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { withDefaults } from '@qv/services/content/withDefaults'
import { type NavigationProp, useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useLayoutEffect } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { useSignInForDevices } from '../../navigation/useSignInForDevices'
import { useDeviceContent } from '../../page/useDeviceContent'
import { useHelpRouteStore } from '../../routeStores'
import { DeviceCard } from '../DeviceCard'
import { useOpenDevice } from '../open/useOpenDevice'
import { repairSerialNumbers } from '../repairSerialNumbers'
import { useGetDevicesByMarket } from '../useGetDevicesByMarket'
import { LearnMore } from './LearnMore'
import { LinkRow } from './LinkRow'
import { FETCH_ALL_MY_DEVICES, type MyDevicesEntries, myDevicesDefaults } from './myDevicesPage'
import { NoDevices } from './NoDevices'
import { PairButton } from './PairButton'
import { usePairDevice } from './usePairDevice'

/**
 * Fills the query's `login_prompt_title` variable, which filters the sign-in prompts by title. It
 * therefore has to match the content and is not the heading that the page shows.
 */
const signInPrompt = { login_prompt_title: 'My Devices' }

/** The person's devices. There is a way back where the page stands over another one. */
export function MyDevicesScreen() {
  const content = useDeviceContent(FETCH_ALL_MY_DEVICES, 'MyDevicesScreen', signInPrompt)
  // Without a parent navigator the whole chain gives undefined, so the comparison is false and the
  // back arrow is shown.
  const isTab = useNavigation().getParent()?.getState().type === 'tab'
  // In a layout effect: a later one would also close the page's own spinner.
  useLayoutEffect(() => useOverlayStore.getState().clearPageOverlays(), [])
  // Runs on each focus and not just on mount, so coming back from another screen repairs again.
  // The callback has to stay the same between renders, or the effect would run again after each
  // render while the screen has focus.
  useFocusEffect(useCallback(() => repairSerialNumbers(), []))
  useSignInForDevices()

  // The default title stands in while there is no page yet, and also where the title is an empty
  // text.
  return (
    <TabPage
      title={content.page?.title || myDevicesDefaults.title}
      left={isTab ? undefined : <BackArrow />}
    >
      <PageBody content={content} busyLabel="my-devices-busy" errorLabel="my-devices-error">
        {(_, { entries, reloading, refresh }) => (
          <Devices entries={entries} reloading={reloading} refresh={refresh} />
        )}
      </PageBody>
      <QVToast />
    </TabPage>
  )
}

type Props = { entries: MyDevicesEntries; reloading: boolean; refresh: () => void }

function Devices({ entries, reloading, refresh }: Props) {
  const page = withDefaults(entries.result, myDevicesDefaults)
  const navigation = useNavigation<NavigationProp<DeviceRoutes>>()
  const devices = useGetDevicesByMarket()
  const hasBodyDevices = useMarketFlagsStore(s => s.flags.enableDeviceManagementBodyKexiMarkets)
  // With this flag set, neither product line is offered in the footer. Otherwise Glisane is
  // offered until one is owned, and Corvessa only if the body device flag is on as well.
  const isWithoutShop = useMarketFlagsStore(s => s.flags.hidePeltoFeaturesByMarket)
  const pairDevice = usePairDevice()
  const openDevice = useOpenDevice({
    source: 'MyDevicesScreen',
    // The hook calls this only after the consents were asked for and the firmware was found good,
    // so a press does not lead here directly.
    openOverview: device => navigation.navigate('DEVICE_OVERVIEW', { device }),
  })
  const owns = (type: DeviceType) => devices.some(it => it.deviceType === type)
  // Shared by two buttons that do not show together: an empty list draws the one inside the empty
  // state, and one device or more draws the one at the foot. The sign-in texts go along because
  // the hook needs them if nobody is signed in.
  const pair = () => pairDevice(entries.signIn)

  // The help row and product lines also stand under the empty state, since a FlatList draws its
  // footer with or without rows. Serial numbers are the row keys, so they must be unique within
  // the list.
  return (
    <>
      <FlatList
        data={devices}
        keyExtractor={({ serialNumber }) => serialNumber}
        renderItem={({ item, index }) => (
          <DeviceCard device={item} index={index} onPress={() => openDevice(item)} />
        )}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={
          <NoDevices picture={page.no_devices_imageConnection} text={page.no_devices_text}>
            <PairButton isFirstDevice text={page.pair_device_button_text} onPress={pair} />
          </NoDevices>
        }
        ListFooterComponent={
          <>
            <HelpRow text={page.need_help_label} help={entries.help} />
            <LearnMore
              page={page}
              pictures={entries.pictures}
              productLabels={entries.product}
              lines={{
                glisane: !isWithoutShop && !owns(DeviceType.Glisane),
                corvessa: !isWithoutShop && !!hasBodyDevices && !owns(DeviceType.Corvessa),
              }}
            />
          </>
        }
        refreshControl={
          <RefreshControl
            refreshing={reloading}
            onRefresh={refresh}
            tintColor={colors.accentB700}
          />
        }
        style={styles.page}
        contentContainerStyle={styles.content}
      />
      <View {...accessibility('devices-intro-pair-device-btn')}>
        {devices.length > 0 && (
          <PageFoot>
            <PairButton text={page.pair_device_button_text} onPress={pair} />
          </PageFoot>
        )}
      </View>
    </>
  )
}

/**
 * Has no colour of its own, so the page's gray shows through between two cards. Defined outside
 * the component so that the list gets the same component type on each render and does not mount
 * the separators anew.
 */
const Separator = () => <View style={styles.separator} />

function HelpRow({ text, help }: { text: string; help: MyDevicesEntries['help'] }) {
  const navigation = useNavigation()
  // Both help categories are asked for, whichever devices the person owns.
  const openHelp = () =>
    useHelpRouteStore.open(navigation, {
      title: help.title,
      helpCategories: ['device_management_glisane', 'device_management_corvessa'],
      footerText: help.bluetooth_disclaimer,
      grouped: true,
    })
  return (
    <View style={styles.help}>
      <LinkRow
        icon={<HelpIcon color={colors.primaryBlack} />}
        text={text}
        onPress={openHelp}
        label="devices-intro-need-help"
      />
    </View>
  )
}

const HelpIcon = vectorIcon({
  line: 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18ZM9.5 9.5a2.5 2.5 0 1 1 3.6 2.2c-.7.4-1.1.9-1.1 1.8M12 16.9v.01',
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  content: { paddingBottom: 24 },
  separator: { height: 1 },
  help: { marginTop: 16 },
})
