import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'

type Props = { text?: string; textColor: string; backgroundColor: string }

/** A small coloured label, such as for a device's state. Without a text there is none. */
export const StatusBadge = ({ text, textColor, backgroundColor }: Props) =>
  text ? (
    <View style={[styles.badge, { backgroundColor }]}>
      <Text style={[textStyles.bodySmallBold, { color: textColor }]}>{text}</Text>
    </View>
  ) : null

const styles = StyleSheet.create({
  badge: { alignSelf: 'flex-start', maxWidth: '100%', paddingHorizontal: 10, paddingVertical: 2 },
})
