/*
 * Offers the ways to begin a subscription as a group of cards and stores the picked one only when
 * the button is pressed. What is drawn depends on the options: an error page with a retry if they
 * are lost, a busy layer while there is no offer, and otherwise the cards. A single effect sees to
 * the two ways off this screen that need no press. The picked name is local state, and the chosen
 * offer is derived from it in each render.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import {
  type NavigationProp,
  StackActions,
  useIsFocused,
  useNavigation,
} from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { FormButton } from '../form'
import { BusyLayer } from '../look/BusyLayer'
import { themes, typography } from '../look/theme'
import { forEachBuyer } from '../navigation/forEachBuyer'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import { useCartStore } from '../services/cart/cartStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { OptionCard } from '../shipping/OptionCard'
import { beginSubscription, chooseSubscriptionType, findOffers } from './shipDates'
import { useSubscriptionTexts } from './subscriptionTexts'
import { useShipOptions } from './useShipOptions'

/**
 * When the first of the monthly orders goes out, in markets that let people choose. In any other it
 * leads on by itself, so that whoever goes on before the rules of the market are known comes here. Who has
 * nothing monthly any more, as after a change on another phone, is led back to the cart.
 */
export const ShipWhen = forEachBuyer(() => {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const texts = useSubscriptionTexts()
  const { continueText } = useStringsStore(s => s.checkoutCommon)
  const next = useSharedText('next', 'Next')
  const now = useSharedText('recurringFromToday', 'Begin today')
  const later = useSharedText('recurringFromItsDay', 'Begin on the shipping day')
  const { options, isLost, retry } = useShipOptions()
  const isFocused = useIsFocused()
  // Reads the store once, on the first render, so that someone who returns finds their earlier
  // choice. Later picks stay here until the button is pressed.
  const [name, setName] = useState(
    () => useSubscriptionStore.getState().selectedSubscriptionType?.name,
  )
  const offers = options ? findOffers(options) : []
  // The name may be unset or fit none of the offers. The first offer counts then, so this is
  // undefined only if there are no offers.
  const chosen = offers.find(({ type }) => type.name === name) ?? offers[0]

  // Until the cart is loaded this stays true, since nothing is known of its items yet and nobody
  // should be led away too early.
  const isMonthly = useCartStore(s => s.load !== 'loaded' || s.cart.hasSubscriptionItems())
  // Options that are still missing do not count as having no choice.
  const hasNoChoice = options && !chosen && isFocused
  // The cart comes first, so that only one of the two moves happens in a run. Replacing takes this
  // screen off the stack, or going back would land here and lead on again. A screen that lies
  // below another stays mounted, so without the check for focus it could navigate from behind.
  useEffect(() => {
    if (!isMonthly && isFocused) openOverCart(navigation)
    else if (hasNoChoice) navigation.dispatch(StackActions.replace(beginSubscription(options)))
  }, [isMonthly, isFocused, hasNoChoice, options, navigation])

  // Stands below the hooks, as their number must not change between renders.
  if (isLost) return <PageError label="subscription-type-error" refresh={retry} />
  // The busy layer also covers the moment in which the options are known but hold no offer, until
  // the effect has led on.
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('subscription-type')}
    >
      {options && chosen ? (
        <ScrollView contentContainerStyle={styles.content}>
          <Heading style={[typography.h3, styles.title]}>{texts.selectZrmOptionText}</Heading>
          <View role="radiogroup" aria-label={texts.selectZrmOptionText}>
            {offers.map(({ type, label }) => (
              <OptionCard
                key={type.name}
                selected={type === chosen.type}
                onPress={() => setName(type.name)}
                testId={`subscription-type-${type.name}`}
              >
                <Text style={styles.label}>{texts[label] || (type.isImmediate ? now : later)}</Text>
              </OptionCard>
            ))}
          </View>
          <View style={styles.button}>
            <FormButton
              label={continueText || next}
              onPress={() => {
                // Has to come before the navigation, as the section on the summary reads the
                // selected type from the store. It also stores the first offer for those who have
                // pressed no card.
                chooseSubscriptionType(options, chosen.type)
                navigation.navigate('Order Summary')
              }}
              testId="subscription-type-continue"
            />
          </View>
        </ScrollView>
      ) : (
        <BusyLayer testId="subscription-type-busy" />
      )}
    </SafeArea>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: themes.colors.whiteSmoke },
  content: { padding: 20 },
  title: { marginBottom: 20, color: themes.colors.eerieBlack },
  label: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
  // The button keeps the page's sides free by itself.
  button: { marginHorizontal: -20 },
})
