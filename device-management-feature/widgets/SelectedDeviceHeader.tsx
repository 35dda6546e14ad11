/*
 * Shows a picture of a device on a white disc, with its name beside it. One CMS query asks for the
 * pictures of both kinds, and the device's type picks the one that is drawn. The name comes from
 * the device record, so it does not wait for that query.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { from, picture } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'

const DEVICE_PICTURES = partQuery('fetchAllContent', {
  assets: from('all_device_management_assets', {
    glisane_pngConnection: picture,
    corvessa_pngConnection: picture,
  }),
})

/** Heads the screens that are about one device. */
export function SelectedDeviceHeader({ device }: { device: Device }) {
  const { fields } = usePartContent(DEVICE_PICTURES, 'SelectedDeviceHeader')
  // Whatever is not a Corvessa gets the other picture, and the subtype plays no part.
  const picture =
    device.deviceType === DeviceType.Corvessa
      ? fields.corvessa_pngConnection
      : fields.glisane_pngConnection
  return (
    <View style={styles.row}>
      <View style={styles.disc}>
        <Image source={pictureSource(picture)} contentFit="contain" style={styles.picture} />
      </View>
      <Heading numberOfLines={2} style={styles.name}>
        {device.name}
      </Heading>
    </View>
  )
}

/**
 * The picture fits into the disc with its corners: a square of 32 has a diagonal of about 45, and
 * the disc is 50 across.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15 },
  disc: {
    width: 50,
    height: 50,
    borderRadius: 25,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  picture: { width: 32, height: 32 },
  name: { ...textStyles.headlineSmall_H6, flexShrink: 1, minWidth: 0, color: colors.primaryBlack },
})
