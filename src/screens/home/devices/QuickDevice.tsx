/*
 * Draws a row that scrolls sideways, with one card for each device and the pairing card as its
 * footer, which scrolls along behind the last device. Both pictures are read from the content once
 * and shared by the cards.
 */
import type { Device } from '@qv/device-management-feature'
import { colors } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { FlatList, StyleSheet } from 'react-native'
import { type HomeAnswer, homeEntry } from '../homePage'
import { DeviceCard } from './DeviceCard'
import { PairDeviceCard } from './PairDeviceCard'

type Props = { devices: Device[]; contentStackData?: HomeAnswer }

/** The person's devices side by side, and a way to a further one. */
export function QuickDevice({ devices, contentStackData }: Props) {
  // There may be no entry. The pictures are then undefined and the pairing card falls back to its
  // English label, as it also does for an empty one.
  const home = homeEntry(contentStackData)
  const quickDeviceData = {
    glisaneImage: pictureSource(home?.glisane_imageConnection),
    corvessaImage: pictureSource(home?.corvessa_imageConnection),
  }
  // The serial number is the key, so it must be unique among the devices. A card then stays with
  // its device when the order changes.
  return (
    <FlatList
      horizontal
      showsHorizontalScrollIndicator={false}
      data={devices}
      keyExtractor={({ serialNumber }) => serialNumber}
      renderItem={({ item, index }) => (
        <DeviceCard device={item} index={index} quickDeviceData={quickDeviceData} />
      )}
      ListFooterComponent={
        <PairDeviceCard pairLabel={home?.pair_device_label || 'Pair a device'} />
      }
      style={styles.list}
      {...accessibility('quick-device-list')}
    />
  )
}

const styles = StyleSheet.create({ list: { backgroundColor: colors.primaryGray } })
