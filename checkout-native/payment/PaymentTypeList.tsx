/*
 * Shows the groups of payment types that can be added as radio buttons, and puts the first type of
 * the pressed group into the checkout store. It keeps no state itself: each group arrives with its
 * own flag for being selected.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { RadioMark } from '../look/RadioMark'
import { themes } from '../look/theme'
import { useCheckoutStore } from '../services/order/checkoutStore'
import { PaymentLogo } from './PaymentLogo'
import type { PaymentTypeGroup } from './paymentGroups'
import { usePaymentTexts } from './paymentTexts'
import { usePaymentHelpers } from './usePaymentHelpers'

/** What can be added, of which one is chosen */
export function PaymentTypeList() {
  const { addableFormGroupTypes: groups } = usePaymentHelpers()
  const { choosePaymentType } = usePaymentTexts()
  // A group without types gets the key 'cards', so the list has room for one such group; a second
  // would repeat the key.
  return (
    <View accessibilityRole="radiogroup" aria-label={choosePaymentType}>
      {groups.map(group => (
        <Row key={group.paymentTypes[0]?.id ?? 'cards'} {...group} />
      ))}
    </View>
  )
}

function Row({ label, selected, paymentTypes }: PaymentTypeGroup) {
  // One type stands for the whole group: with the types 0 and 2, both logos are shown but type 0
  // is stored. A group without types stores undefined, which also clears a type chosen before.
  const choose = () => useCheckoutStore.getState().setSelectedPaymentType(paymentTypes[0])
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={choose}
      style={styles.row}
      {...accessibility(`payment-type-${paymentTypes[0]?.id ?? 'cards'}`)}
    >
      <RadioMark selected={selected} />
      <View style={styles.content}>
        <Text style={styles.label}>{label}</Text>
        {paymentTypes.length > 0 && (
          <View style={styles.logos}>
            {paymentTypes.map(({ id }) => (
              <PaymentLogo key={id} paymentTypeId={id} />
            ))}
          </View>
        )}
      </View>
    </Pressable>
  )
}

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.lightGray,
  },
  content: { flex: 1, gap: 8 },
  label: { fontFamily: fontFamily.medium, fontSize: fontSize.lg, color: colors.black },
  logos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
})
