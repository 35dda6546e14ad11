/*
 * Shows a product's page in a modal that slides up over the current screen. The sheet keeps a
 * stack of the parts opened from that page and shows the latest one, or the product it was opened
 * with when the stack is empty. The close button, the page's own back call and the system's close
 * request share one function, which takes a part off the stack and calls `onClose` only when none
 * is left.
 */
import { ChevronDownIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { lazyScreen } from '@qv/mobile-ui/page/lazyScreen'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { MovingView } from '@qv/platform/motion'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useState } from 'react'
import { Dimensions, StyleSheet, TouchableOpacity, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import type { MyDevicesEntries } from './myDevicesPage'

/**
 * The product page's module is imported on demand. This stays outside the component, since a lazy
 * component created on each render would be a new type and lose its state.
 */
const AppProductPage = lazyScreen(
  async () => (await import('@qv/dralm-pdp/host/AppProductPage')).AppProductPage,
)

type Props = {
  sku: string
  /** For those who do not see the sheet */
  name: string
  labels: MyDevicesEntries['product']
  onClose: () => void
}

/** The page of a product over the devices. */
export function ProductSheet({ sku, name, labels, onClose }: Props) {
  const closeName = useSharedText('close', 'Close')
  /** The parts of a set that were opened from its page, the latest last */
  const [parts, setParts] = useState<string[]>([])
  // Created once by the state initialiser, so opening a part does not hand over a new motion. The
  // start is the window's height at that moment: in a window 844 high, the sheet travels from
  // 844px to 0 in 300 ms.
  const [slide] = useState(() => ({
    from: { transform: `translateY(${Dimensions.get('window').height}px)` },
    to: { transform: 'translateY(0px)' },
    ms: 300,
  }))
  // With the parts `['a', 'b']`, the first call leaves `['a']`, the second leaves none and so
  // shows `sku` again, and the third closes the sheet.
  const goBack = () => (parts.length > 0 ? setParts(parts.slice(0, -1)) : onClose())

  return (
    <PhoneModal transparent aria-label={name} statusBarTranslucent onRequestClose={goBack}>
      {/* A modal has safe areas of its own, measured at once. So the sheet slides within the
          modal, which does not move itself. */}
      <SafeAreaProvider>
        <MovingView motions={[slide]} style={styles.fill}>
          <SafeArea edges={['top']} style={styles.sheet}>
            <View style={styles.fill}>
              <AppProductPage
                sku={parts.at(-1) ?? sku}
                contentStackData={labels}
                showBackButton={false}
                onBackButtonPress={goBack}
                ingredientRedirectPress={part => setParts([...parts, part])}
              />
              <TouchableOpacity
                accessibilityRole="button"
                accessibilityLabel={closeName}
                onPress={goBack}
                style={styles.close}
                {...accessibility('back-button')}
              >
                <ChevronDownIcon color={colors.primaryBlack} />
              </TouchableOpacity>
            </View>
          </SafeArea>
        </MovingView>
      </SafeAreaProvider>
    </PhoneModal>
  )
}

const styles = StyleSheet.create({
  sheet: { flex: 1, backgroundColor: colors.white },
  fill: { flex: 1 },
  close: {
    position: 'absolute',
    top: 15,
    left: 15,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: colors.white,
    boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.3)',
  },
})
