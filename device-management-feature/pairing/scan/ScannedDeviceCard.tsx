/*
 * Draws one pressable row with a picture beside the name, an optional note and the id.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'

type Props = {
  name: string
  /** What there is to say of it beside its id */
  note?: string
  /**
   * Shown on the card, so devices of the same name can be told apart.
   */
  id: string
  /**
   * Without it the picture stays empty but keeps its space of 60 by 70, so the texts of all cards
   * line up.
   */
  imageUrl?: string
  onPress: () => void
}

/** A device that a scan has found. */
export const ScannedDeviceCard = ({ name, note, id, imageUrl, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.card, pressed && styles.pressed]}
  >
    <Image source={imageUrl} contentFit="contain" style={styles.picture} />
    <View style={styles.texts}>
      <Text style={styles.name}>{name}</Text>
      {note && <Text style={styles.note}>{note}</Text>}
      <Text style={styles.id}>{id}</Text>
    </View>
  </Pressable>
)

/**
 * The texts have flex 1 and so take the width that the picture leaves.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  pressed: { opacity: 0.8 },
  picture: { width: 60, height: 70 },
  texts: { flex: 1, gap: 4 },
  name: { ...textStyles.labelMedium, color: colors.primaryBlack },
  note: { ...textStyles.bodySmall, color: colors.primaryBlack },
  id: { ...textStyles.bodySmall, color: colors.neutral70 },
})
