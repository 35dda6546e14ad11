/*
 * Draws a labelled quantity between a minus and a plus button. It keeps no number of its own: a
 * press hands the next number to `onChange`, and the display follows when the caller passes the
 * new quantity back. Both buttons come from one inner function, which works out everything from
 * the number the button leads to.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { useLive } from '@qv/mobile-ui/base/useAnnounced'
import { PlusIcon, SubtractIcon } from '@qv/mobile-ui/icons/markIcons'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, TouchableOpacity, View } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import { useLook } from '../look/LookContext'

type Props = {
  label: string
  quantity: number
  isOutOfStock: boolean
  /**
   * Gets the new quantity itself, not the difference.
   */
  onChange: (quantity: number) => void
}

/** How many of it; nothing limits the number but the cart. */
export function QuantityControl({ label, quantity, isOutOfStock, onChange }: Props) {
  const { colors, custom } = useLook()
  const live = useLive(String(quantity))
  // Called as a plain function rather than rendered as a component, because a component type
  // created anew on each render would make React remount the buttons.
  const step = (to: number, testId: string) => {
    // At a quantity of 1 the minus button leads to 0 and is disabled, while plus leads to 2. Out
    // of stock disables both.
    const isDisabled = isOutOfStock || to < 1
    const Icon = to > quantity ? PlusIcon : SubtractIcon
    return (
      <TouchableOpacity
        accessibilityRole="button"
        // What it leads to, in any language
        accessibilityLabel={`${label}: ${to}`}
        disabled={isDisabled}
        onPress={() => onChange(to)}
        style={[styles.step, { backgroundColor: isDisabled ? colors.greyTwo : colors.white }]}
        {...accessibility(testId)}
      >
        <Icon size={20} color={isDisabled ? colors.lightGrey : colors.primaryBlack} />
      </TouchableOpacity>
    )
  }
  return (
    <View style={styles.field}>
      <DRALM_Text
        text={label}
        look="quantityLabelStyle"
        style={styles.label}
        {...accessibility('qty-label')}
      />
      <View
        style={[styles.control, { borderColor: colors.lightGrey }, custom.quantityContainerStyle]}
      >
        {step(quantity - 1, 'decrementPress')}
        <View {...live} style={[styles.count, isOutOfStock && { backgroundColor: colors.greyTwo }]}>
          <DRALM_Text text={quantity} look="quantityTextStyle" {...accessibility('quantity')} />
        </View>
        {step(quantity + 1, 'incrementPress')}
      </View>
    </View>
  )
}

/**
 * The minimum width of the count helps to keep the plus button in place when 9 becomes 10.
 */
const styles = StyleSheet.create({
  field: { gap: 8 },
  label: { fontFamily: fontFamily.bold },
  control: { flexDirection: 'row', alignSelf: 'flex-start', borderWidth: 1 },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  count: { minWidth: 52, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
})
