/*
 * Draws a picture in a rounded frame, with the children laid on top.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import { Image } from 'expo-image'
import { StyleSheet, View, type ViewProps } from 'react-native'

/**
 * The picked props let callers spread test identifiers onto the frame.
 */
type Props = Pick<ViewProps, 'testID' | 'accessible' | 'accessibilityLabel' | 'children'> & {
  address?: string
}

/** As wide as there is room; something may lie over it. */
export const HelpPicture = ({ address, children, ...rest }: Props) => (
  <View style={styles.frame} {...rest}>
    {address && (
      <Image source={{ uri: address }} contentFit="cover" style={StyleSheet.absoluteFill} />
    )}
    {children}
  </View>
)

/**
 * The ratio fixes the height before anything loads: 320 wide is 180 high.
 */
const styles = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: 16 / 9,
    overflow: 'hidden',
    borderRadius: 4,
    backgroundColor: colors.neutral20,
  },
})
