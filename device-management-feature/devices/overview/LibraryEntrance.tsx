/*
 * Draws a wide card that is a single button, with a title on the left, an arrow on the right and a
 * picture behind both. It keeps no state and leaves the way onward to `onPress`.
 */
import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { ImageBackground } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'

/**
 * `label` is not shown but handed to `accessibility`. `picture` may be missing, and then the
 * card's grey background stands in for it.
 */
type Props = { label: string; picture?: Picture; title: string; onPress: () => void }

/** Leads to all that a device can do. */
export const LibraryEntrance = ({ label, picture, title, onPress }: Props) => (
  <Pressable accessibilityRole="button" onPress={() => onPress()} {...accessibility(label)}>
    <ImageBackground source={pictureSource(picture)} contentFit="cover" style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.disc}>
        <ChevronRightIcon size={20} color={colors.primaryBlack} />
      </View>
    </ImageBackground>
  </Pressable>
)

/**
 * The height is fixed, so the card keeps its size whether or not there is a picture. The disc is
 * round because its radius is half of its 36 points.
 */
const styles = StyleSheet.create({
  card: {
    height: 120,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    backgroundColor: colors.neutral30,
  },
  /** The other half of the picture shows something. */
  title: { ...textStyles.headlineSmall_H6, width: '50%', color: colors.primaryBlack },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
})
