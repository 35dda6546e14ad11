/*
 * Lets a buyer pick a way of sending the order, and a pick-up point where the way needs one. The
 * offered methods and points come from the checkout store, while presses stay in local state. Only
 * the button at the bottom writes both to the store and then leaves the screen, so leaving in
 * another way drops what was pressed.
 */
import { PageError } from '@qv/mobile-ui/page/PageError'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type NavigationProp, StackActions, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { BottomBar } from '../../look/BottomBar'
import { layout, themes } from '../../look/theme'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import { leaveChoice } from '../../navigation/leaveChoice'
import type { CheckoutRoutes } from '../../navigation/screens'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import { chooseShipMethod, isPickUpLocationShipMethod } from '../../services/order/shipMethods'
import type { ShipMethod } from '../../services/profiles/pickupPoints'
import { useStringsStore } from '../../services/strings/stringsStore'
import { RatesDialog } from './RatesDialog'
import { ShipMethodOptions } from './ShipMethodOptions'

/** The same in every market */
const fixed = {
  guarantee: '* Order must be placed by 3:00pm (MT) to guarantee delivery days.',
  rates: 'Shipping Rates and Delivery Times',
}

/** How an order is sent, of the ways that its last price has offered */
export const EditShipMethodScreen = forEachBuyer(() => {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const texts = useStringsStore(s => s.shipMethod)
  const { continueText } = useStringsStore(s => s.checkoutCommon)
  const next = useSharedText('next', 'Next')
  // The empty array is made outside the selector, since one made inside would be a new value on
  // each read.
  const methods = useCheckoutStore(s => s.shipMethodList) ?? []
  // With nothing stored, the first offered method stands as selected, so a person can go on
  // without pressing an option.
  const selected = useCheckoutStore(s => s.selectedShipMethod) ?? methods[0]
  const points = useCheckoutStore(s => s.availablePickupLocations) ?? []
  // Neither counts before the person goes on.
  const [pressed, press] = useState<ShipMethod>()
  // Read once, when the screen mounts. A later change of the stored point does not replace what is
  // being chosen here.
  const [point, setPoint] = useState(() => useCheckoutStore.getState().selectedPickupLocation)
  const [isRatesOpen, setIsRatesOpen] = useState(false)
  // The order may have been priced again meanwhile, and offer others.
  const chosen = methods.find(({ code }) => code === (pressed ?? selected)?.code)
  // A pressed method that is no longer offered leaves chosen undefined: with B pressed and only A
  // and C left, nothing is marked and the button is off, even if A is the stored one.
  const isPickup = isPickUpLocationShipMethod(chosen)
  // An empty list rules no point out. With points 7 and 9 listed, a stored point 4 no longer
  // counts, and a pick-up order has to wait for another choice.
  const isOffered = points.length === 0 || points.some(({ id }) => id === point?.id)

  function goOn() {
    if (chosen) chooseShipMethod(chosen)
    // Any other method clears the point, or one from an earlier pick-up choice would stay with the
    // order.
    useCheckoutStore.getState().setSelectedPickupLocation(isPickup ? point : null)
    leaveChoice(navigation)
  }

  // This return has to stay below the hooks, which React needs in the same order on every render.
  // The refresh loads nothing here but goes back to the summary.
  if (methods.length === 0)
    return (
      <PageError
        label="edit-ship-method-error"
        refresh={() => navigation.dispatch(StackActions.popTo('Order Summary'))}
      />
    )
  return (
    <View style={styles.screen} {...accessibility('edit-ship-method')}>
      <ScrollView contentContainerStyle={styles.content}>
        <ShipMethodOptions
          title={texts.shippingMethodTitle}
          shippingOptions={methods}
          value={chosen}
          onChange={press}
          point={{ chosen: point, onChoose: setPoint }}
        />
        <View style={styles.notes}>
          <Text style={[layout.p, styles.text]}>{fixed.guarantee}</Text>
          {texts.deliveryTimeSlotText && (
            <Text style={[layout.p, styles.text]}>{texts.deliveryTimeSlotText}</Text>
          )}
          {texts.shippingRatesContent && (
            <Pressable
              accessibilityRole="button"
              hitSlop={12}
              onPress={() => setIsRatesOpen(true)}
              style={styles.link}
              {...accessibility('shipping-rates-open')}
            >
              <Text style={[styles.text, layout.href]}>{fixed.rates}</Text>
            </Pressable>
          )}
        </View>
      </ScrollView>
      <BottomBar
        label={continueText || next}
        disable={!chosen || (isPickup && !(point && isOffered))}
        onPress={goOn}
        testId="edit-ship-method-continue"
      />
      {texts.shippingRatesContent && (
        <RatesDialog
          title={fixed.rates}
          html={texts.shippingRatesContent}
          isOpen={isRatesOpen}
          onClose={() => setIsRatesOpen(false)}
        />
      )}
    </View>
  )
})

/**
 * The link aligns itself to the start so that its pressable area does not stretch across the whole
 * row.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: themes.colors.white },
  content: { padding: 20 },
  notes: { marginTop: 20, gap: 12 },
  link: { alignSelf: 'flex-start' },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
})
