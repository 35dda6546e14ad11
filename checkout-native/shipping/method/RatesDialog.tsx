/*
 * Shows a piece of HTML in a scrolling box in the middle of the screen. Whether it is open belongs
 * to the caller: the dialog only calls onClose and stays until isOpen turns false.
 */
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { HtmlText } from '../../look/HtmlText'
import { themes } from '../../look/theme'

type Props = { title: string; html: string; isOpen: boolean; onClose: () => void }

/** What sending costs and how long it takes. A press beside it closes it. */
export function RatesDialog({ title, html, isOpen, onClose }: Props) {
  const { width, height } = useWindowDimensions()
  // Taken from the shorter side, so the box fits either way the phone is held: 390 by 844 gives a
  // width and greatest height of 330, and so does 844 by 390.
  const side = Math.min(width, height) - 60
  const closeName = useSharedText('close', 'Close')
  // The pressable layer comes before the box and so lies under it; a press on the text does not
  // close the dialog.
  return (
    <PhoneModal
      transparent
      statusBarTranslucent
      animationType="none"
      visible={isOpen}
      aria-label={title}
      onRequestClose={onClose}
    >
      <View style={styles.layer}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={closeName}
          onPress={onClose}
          style={StyleSheet.absoluteFill}
          {...accessibility('shipping-rates-close')}
        />
        <View style={[styles.box, { width: side, maxHeight: side }]}>
          <ScrollView contentContainerStyle={styles.content} {...accessibility('shipping-rates')}>
            <HtmlText html={html} />
          </ScrollView>
        </View>
      </View>
    </PhoneModal>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    backgroundColor: themes.colors.white,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.4)',
  },
  content: { padding: 10 },
})
