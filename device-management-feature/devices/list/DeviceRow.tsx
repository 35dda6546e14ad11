/*
 * Shows one device as a row: picture, name, the name of its line, and either that it is connected
 * or when it last was. Name and type come from the device passed in, and the connection store adds
 * what is known live, so the row follows a connection as it comes and goes. The button at the end
 * opens the rename screen with the device as its parameter.
 */
import { accessibility } from '@pelto/services/accessibility'
import { useSharedText } from '@pelto/services/cms/useSharedText'
import { pictureSource } from '@pelto/services/content/picture'
import { formatVisibleDate } from '@pelto/services/localization/formatDate'
import { getLocalization, LocalizationFormat } from '@pelto/services/localization/localization'
import { EditIcon } from '@qv/mobile-ui/artwork/headerIcons'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { getDeviceLineName } from '@qv/qde-engine/bridge/deviceNaming'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { ConnectionState, useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import type { Device } from '../Device'
import type { RowContent } from './myDevicesPage'

/**
 * `index` is not shown. It only makes the test identifiers of the picture, the title and the
 * button differ from row to row.
 */
type Props = { device: Device; index: number; content: RowContent }

/** One device, with the way to give it another name. */
export function DeviceRow({ device, index, content }: Props) {
  const { name, deviceType, serialNumber } = device
  const navigation = useNavigation<NavigationProp<DeviceRoutes>>()
  // The row renders again when this lookup returns another object. A change made inside the same
  // object would go unnoticed.
  const connection = useConnectionsStateStore(s => s.getDeviceConnection(serialNumber))
  const edit = useSharedText('edit', 'Edit')
  // Only this one state counts as connected. With another state, or with no connection at all, the
  // row falls back to the last time.
  const isConnected = connection?.connectionState === ConnectionState.ConnectedAsRwmGattClient
  // The live time wins over the saved one. Both count seconds and are multiplied by 1000 for the
  // date: 1700000000 becomes 1700000000000, a day in November 2023.
  const lastConnected = connection?.device.lastConnected || device.lastConnected
  const picture =
    deviceType === DeviceType.Corvessa
      ? content.corvessa_pngConnection
      : content.glisane_pngConnection
  // In `last_connected_string` the `$1` is a literal placeholder, since the pattern is a string
  // and not a regular expression. Only its first occurrence is filled.
  return (
    <View style={styles.row}>
      <Image
        source={pictureSource(picture)}
        contentFit="contain"
        style={styles.picture}
        {...accessibility(`glisane-card-image-${index}`)}
      />
      <View style={styles.texts}>
        <Text style={styles.name} {...accessibility(`glisane-card-title-${index}`)}>
          {name}
        </Text>
        <ContentText style={styles.line}>
          {getDeviceLineName(
            deviceType,
            connection?.device.subType,
            getLocalization(LocalizationFormat.JUST_COUNTRY),
          )}
        </ContentText>
        {isConnected ? (
          <ContentText style={styles.connected}>{content.connected_string}</ContentText>
        ) : (
          lastConnected && (
            <ContentText style={styles.line}>
              {content.last_connected_string?.replace(
                '$1',
                formatVisibleDate(lastConnected * 1000),
              )}
            </ContentText>
          )
        )}
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${edit}: ${name}`}
        onPress={() => navigation.navigate('DEVICE_RENAME', { device })}
        style={({ pressed }) => [styles.edit, pressed && styles.pressed]}
        {...accessibility(`glisane-card-rename-${index}`)}
      >
        <EditIcon color={colors.primaryBlack} />
      </Pressable>
    </View>
  )
}

/**
 * The right padding of 8 and the button's own 12 add up to the 20 on the left, so the icon keeps
 * the same margin while its touch area reaches further out. `flex: 1` on the texts makes a long
 * name wrap instead of pushing the button away.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 16,
    paddingLeft: 20,
    paddingRight: 8,
    backgroundColor: colors.white,
  },
  picture: { width: 56, height: 56 },
  texts: { flex: 1, gap: 2 },
  name: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
  line: { ...textStyles.bodyMedium, color: colors.neutral70 },
  connected: { ...textStyles.bodyMedium, color: colors.successPressed },
  edit: { padding: 12 },
  pressed: { opacity: 0.6 },
})
