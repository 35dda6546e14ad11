/*
 * Draws a scrollable page with a picture, the message handed in and one way out, a link that goes
 * back in the navigation. The sizes of picture and texts follow from one width, which is taken
 * from the window and capped.
 */
import { MaintenanceImage } from '@qv/mobile-ui/artwork/MaintenanceImage'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import type { NavigationProp } from '@react-navigation/native'
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { themes } from '../look/theme'
import type { CheckoutRoutes } from '../navigation/screens'
import { useStringsStore } from '../services/strings/stringsStore'

type Props = {
  /**
   * Only goBack is needed, so the link leads to whichever screen came before, although its text
   * speaks of the cart.
   */
  navigation: Pick<NavigationProp<CheckoutRoutes>, 'goBack'>
  /** What the service says about it; may be empty */
  message: string
}

/** Stands in place of an order's summary while nothing can be ordered. */
export function Maintenance({ navigation, message }: Props) {
  const cart = useSharedText('cart', 'Cart')
  // An empty text from the store falls back to the shared word as well, so the link never has
  // nothing to press.
  const backToCart = useStringsStore(s => s.cart.backToCartText) || cart
  // The cap keeps the picture from growing on wide windows, and the hook draws it anew when the
  // window changes. A window of 320 gives a picture of 320 by 256 and texts 256 wide; one of 800
  // gives 375 by 300 and texts 300 wide.
  const width = Math.min(useWindowDimensions().width, 375)
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('checkout-maintenance')}
    >
      <ScrollView contentContainerStyle={styles.column}>
        <MaintenanceImage width={width} height={0.8 * width} />
        <View style={[styles.texts, { width: 0.8 * width }]}>
          <Heading style={styles.message} {...accessibility('checkout-maintenance-message')}>
            {message}
          </Heading>
          <Pressable
            accessibilityRole="button"
            onPress={() => navigation.goBack()}
            style={styles.button}
            {...accessibility('checkout-maintenance-back')}
          >
            <Text style={styles.link}>{backToCart}</Text>
          </Pressable>
        </View>
      </ScrollView>
    </SafeArea>
  )
}

const { colors } = themes

/**
 * The link's line is only 24 high, so the button's minHeight of 48 is what makes it easy to hit.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  column: { marginTop: 35, paddingBottom: 35, alignItems: 'center' },
  texts: { alignItems: 'center', gap: 12 },
  message: {
    fontFamily: fontFamily.regular,
    fontSize: 20,
    lineHeight: 26,
    textAlign: 'center',
    color: colors.eerieBlack,
  },
  button: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 16 },
  link: {
    fontFamily: fontFamily.regular,
    fontSize: 18,
    lineHeight: 24,
    textAlign: 'center',
    color: colors.brightBlue,
  },
})
