/*
 * Shows a running device scan, its results, or advice when nothing was found. useDeviceScan
 * supplies the found devices and the scan state, from which the screen derives what to show. A
 * device leaves for pairing, or for firmware first, by two ways that meet in pairDevice: the scan
 * opens a lone one directly, while a pressed card passes the Bluetooth gate and is logged.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { useLive } from '@qv/mobile-ui/base/useAnnounced'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { RefreshIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { ScannedDevice } from '@qv/qde-engine/stores/BLEDevice'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { pictureSource } from '@qv/services/content/picture'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { FlatList, ScrollView, StyleSheet, View } from 'react-native'
import { useBluetoothGate } from '../../bluetooth/useBluetoothGate'
import { logDeviceEvent } from '../../deviceLog'
import { useOwnDevices } from '../../devices/useOwnDevices'
import { closeStack } from '../../navigation/closeStack'
import { DevicePage } from '../../page/DevicePage'
import { useDeviceContent } from '../../page/useDeviceContent'
import { findPairedDevice } from '../findPairedDevice'
import { PairingHelpButton } from '../PairingHelpButton'
import type { PairingRoutes } from '../pairingRoutes'
import { pairingStyles } from '../pairingStyles'
import {
  type DeviceSelectTexts,
  deviceSelectTexts,
  FETCH_ALL_DEVICE_SELECT,
} from './deviceSelectPage'
import { ScannedDeviceCard } from './ScannedDeviceCard'
import { ScanningRings } from './ScanningRings'
import { useDeviceScan } from './useDeviceScan'

const source = 'DeviceSelectScreen'

type Props = NativeStackScreenProps<PairingRoutes, 'DEVICE_SELECT'>

/** Looks for devices, and leads on with the one that the person chooses or that is alone. */
export function DeviceSelectScreen({ navigation, route }: Props) {
  const { deviceType, deviceSubType } = route.params
  const content = useDeviceContent(FETCH_ALL_DEVICE_SELECT, source)
  const withBluetooth = useBluetoothGate()

  // A device in DFU mode has to get firmware before it can be paired, so the flag picks the route.
  const pairDevice = (scannedDevice: ScannedDevice) =>
    navigation.navigate(scannedDevice.isDFUMode ? 'DEVICE_PREPARE' : 'DEVICE_PAIRING', {
      scannedDevice,
    })

  // The gate calls back when the person may go on, and isOn is false when that happens without
  // Bluetooth, as after Try anyway. The event name then ends in _BL_Off.
  const choose = (device: ScannedDevice) =>
    withBluetooth(isOn => {
      const { isDFUMode: dfuMode } = device
      logDeviceEvent(`Device_Management_Device_Select${isOn ? '' : '_BL_Off'}`, source, { dfuMode })
      pairDevice(device)
    })

  // The route params carry autoSelect, which decides whether a lone device may open by itself.
  // After a firmware update it is false.
  const { found, isScanning, obstacle, startScanning } = useDeviceScan({
    ...route.params,
    open: pairDevice,
  })
  // One device found during the scan still counts as searching, since it may yet open by itself.
  // Two end that: the list appears while isScanning is still true, with the button disabled. When
  // the scan is over, a single device is listed too.
  const isSearching = isScanning && found.length < 2
  const hasFound = found.length > 0
  // The page shows the search before its texts have loaded, but not the outcome.
  const isWordless = content.status === 'loading' && isSearching
  // An absent page becomes an empty one, so the default texts apply.
  const texts = deviceSelectTexts(content.page ?? {})
  // Used once isSearching is false. With nothing found, an obstacle is handed to the page through
  // heldUpBy; with devices to list it is held back, so they stay within reach.
  const outcome = hasFound ? texts.headline_v3 : texts.no_devices_headline_v3
  const headline = isSearching ? (isWordless ? '' : texts.scanning_headline) : outcome
  const live = useLive(headline)
  const { primaryA, primaryB } = getDeviceColors(deviceType, deviceSubType)

  return (
    <DevicePage
      label="devices-device-select"
      title={isWordless ? undefined : texts.title}
      onClose={() => closeStack(navigation)}
      content={content}
      isAtWork
      heldUpBy={isSearching || hasFound ? undefined : obstacle}
      onTryAnyway={startScanning}
      color={primaryB}
      foot={
        !isSearching && (
          <QVButton
            block
            disabled={isScanning}
            icon={<RefreshIcon size={24} color={colors.white} />}
            btnText={hasFound ? texts.refresh_button_text_v3 : texts.scan_again_button_text}
            onPress={startScanning}
          />
        )
      }
    >
      <View {...live} style={styles.headline}>
        <Heading style={pairingStyles.headline}>{headline}</Heading>
      </View>
      {isSearching ? (
        <ScanningRings color={primaryA} />
      ) : hasFound ? (
        <Results devices={found} texts={texts} onChoose={choose} />
      ) : (
        <NoResults texts={texts} deviceType={deviceType} />
      )}
    </DevicePage>
  )
}

type ResultsProps = {
  devices: ScannedDevice[]
  texts: DeviceSelectTexts
  onChoose: (device: ScannedDevice) => void
}

function Results({ devices, texts, onChoose }: ResultsProps) {
  // Read here once for all rows, because hooks cannot be called inside renderItem.
  const ownDevices = useOwnDevices()
  const alreadyPaired = useSharedText('alreadyPaired', 'Already paired')
  return (
    <FlatList
      data={devices}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => {
        // A device of one's own shows the name it was given; if that is empty, the scanned name
        // stands in. Without a match the note is falsy and the card leaves it out.
        const paired = findPairedDevice(item, ownDevices)
        return (
          <ScannedDeviceCard
            name={paired?.name || item.name}
            note={paired && alreadyPaired}
            id={item.id}
            imageUrl={
              pictureSource(
                item.type === DeviceType.Corvessa
                  ? texts.corvessa_imageConnection
                  : texts.glisane_image_v3Connection,
              )?.uri
            }
            onPress={() => onChoose(item)}
          />
        )
      }}
      ItemSeparatorComponent={Separator}
      ListFooterComponent={<View style={styles.end} />}
    />
  )
}

/**
 * Kept outside Results so that it is the same component on each render; a new function each time
 * would remount the separators.
 */
const Separator = () => <View style={styles.separator} />

type NoResultsProps = { texts: DeviceSelectTexts; deviceType: DeviceType }

function NoResults({ texts, deviceType }: NoResultsProps) {
  // Neither the picture nor the title has a default, so the white box is drawn only when the
  // content supplies at least one of them.
  const picture = pictureSource(texts.no_devices_imageConnection)
  return (
    <ScrollView contentContainerStyle={[pairingStyles.content, styles.advice]}>
      {(picture || texts.no_devices_title) && (
        <View style={styles.box}>
          {picture && <Image source={picture} contentFit="contain" style={styles.picture} />}
          <ContentText style={styles.boxTitle}>{texts.no_devices_title}</ContentText>
        </View>
      )}
      <ContentText style={pairingStyles.text}>{texts.no_devices_message}</ContentText>
      <PairingHelpButton color={colors.primaryWhite} deviceType={deviceType} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  headline: { paddingVertical: 24, paddingHorizontal: 20 },
  separator: { height: 1, backgroundColor: colors.neutral40 },
  end: { height: 80 },
  // The headline above has its own distance.
  advice: { paddingTop: 0 },
  box: { gap: 16, padding: 20, backgroundColor: colors.white },
  picture: { width: '100%', height: 160 },
  boxTitle: { ...textStyles.bodyLargeBold, textAlign: 'center', color: colors.primaryBlack },
})
