/*
 * Draws an underlined text button that leads from pairing to the matching help topics. Its wording
 * comes from content fields, and the button draws nothing while these load. A press turns the
 * device type and the phone's platform into help categories and hands them, with the page title,
 * to the help route store, which opens the help through the current navigation.
 */
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { phone } from '@qv/platform/phone'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { from, text } from '@qv/services/content/fields'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useNavigation } from '@react-navigation/native'
import { type ColorValue, Pressable, StyleSheet, Text } from 'react-native'
import { useHelpRouteStore } from '../routeStores'

const PAIRING_HELP_BUTTON = partQuery('fetchAllPairingHelpButtonComponent', {
  help: from('all_pairing_help_button_component', { help_page_title: text, button_text: text }),
})

/**
 * Covers the button's own words only; the page title gets its fallback where the fields are read.
 */
const defaults = { button_text: 'Get help' }

/** Topics for every phone, then those for this one */
function pairingHelpCategories(type: DeviceType): string[] {
  // Every type but Corvessa counts as glisane here, `DeviceType.Unknown` included.
  const line = type === DeviceType.Corvessa ? 'corvessa' : 'glisane'
  const topics = `device_management_${line}_pairing`
  // For a Corvessa where `phone.platform` is 'ios', this gives
  // `device_management_corvessa_pairing`, then `device_management_corvessa_pairing_ios`.
  return [topics, `${topics}_${phone.platform}`]
}

type Props = { color: ColorValue; deviceType: DeviceType }

/** Leads to the help for a device that is not found or cannot be paired. */
export function PairingHelpButton({ color, deviceType }: Props) {
  const navigation = useNavigation()
  const { fields, isLoading } = usePartContent(PAIRING_HELP_BUTTON, 'PairingHelpButton')
  // Otherwise the default wording could show first and change under the person's finger.
  if (isLoading) return null
  const { help_page_title: title = '', button_text } = withDefaults(fields, defaults)
  const openHelp = () => {
    const helpCategories = pairingHelpCategories(deviceType)
    useHelpRouteStore.open(navigation, { title, helpCategories, grouped: false })
  }
  return (
    <Pressable
      accessibilityRole="button"
      onPress={openHelp}
      style={({ pressed }) => [styles.target, pressed && styles.pressed]}
    >
      <Text style={[styles.text, { color, borderBottomColor: color }]}>{button_text}</Text>
    </Pressable>
  )
}

/**
 * The `color` prop stands after `text` in the style array, so it wins over the white set here.
 */
const styles = StyleSheet.create({
  target: {
    alignSelf: 'center',
    justifyContent: 'center',
    minHeight: Layout.DEFAULT_BUTTON_HEIGHT,
    paddingHorizontal: 12,
  },
  pressed: { opacity: 0.6 },
  text: { ...textStyles.labelLarge, color: colors.white, borderBottomWidth: 1 },
})
