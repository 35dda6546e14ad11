/*
 * Lets a person choose between the address they entered and those that the address check proposes,
 * and submits the chosen one. The check's results come with the route and the entry from the
 * checkout store; if either is missing, the screen goes back to the form. `Question` merges both
 * once, when it first renders, and keeps the outcome, because the choice is recognized by the
 * object itself. A confirmed address leads out of the form, while a failure shows a message and
 * leaves the choice as it was.
 */
import { useUnsavedChanges } from '@qv/mobile-ui/alerts/useUnsavedChanges'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import {
  type NavigationProp,
  type RouteProp,
  StackActions,
  useNavigation,
  useRoute,
} from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { nameOfRegion, useRegionNames } from '../../addresses/regionNames'
import { FormButton } from '../../form'
import { BottomBar } from '../../look/BottomBar'
import { BusyLayer } from '../../look/BusyLayer'
import { themes } from '../../look/theme'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import type { CheckoutRoutes } from '../../navigation/screens'
import { useMarketCountry } from '../../services/configuration/market'
import { Messages } from '../../services/messages/Messages'
import { clearMessages } from '../../services/messages/messageStore'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import type { AddressCheck, CheckedAddress } from '../../services/profiles/ShippingProfileClient'
import { OptionCard } from '../OptionCard'
import type { AddressEntry } from './AddressEntry'
import { AddressLines } from './AddressLines'
import { addressFailure } from './addressFailure'
import { checkedLines, fillLines } from './addressTemplates'
import { leaveAddressForm } from './leaveAddressForm'
import { useShippingAddressConfirmationTranslations } from './useShippingAddressConfirmationTranslations'
import { overEntered, useShippingAddressFormHelpers } from './useShippingAddressFormHelpers'

/**
 * The parameters may be missing altogether, so the screen has to cope with a route that brings no
 * results.
 */
type Routes = CheckoutRoutes & {
  'Confirm Shipping Address': { validationResults: AddressCheck } | undefined
}

/** The address check has its doubts: the person keeps what they entered, or takes what may be meant. */
export const ConfirmShippingAddressScreen = forEachBuyer(() => {
  const { params } = useRoute<RouteProp<Routes, 'Confirm Shipping Address'>>()
  const navigation = useNavigation()
  const results = params?.validationResults
  // The route of a former person may still name where they live.
  const [entry] = useState(() => useCheckoutStore.getState().shippingAddressFormState)
  // `entry` is read once and does not follow the store. If the form state is emptied later, the
  // question stays on screen instead of sending the person back to the form.
  const hasQuestion = Boolean(results && entry)
  // Navigating has to wait for an effect, since it must not happen during rendering. Until then
  // the screen renders nothing.
  useEffect(() => {
    if (!hasQuestion) navigation.dispatch(StackActions.popTo('Edit Shipping Address'))
  }, [hasQuestion, navigation])
  return results && entry ? <Question results={results} entry={entry} /> : null
})

type Props = { results: AddressCheck; entry: AddressEntry }

function Question({ results: { input, candidates }, entry }: Props) {
  // One is chosen by its place in here: two may say the same.
  const [[original, suggestion, ...further]] = useState(() => {
    // Anything but a list counts as no suggestions, and empty places are dropped. From `[null, A,
    // B]` come A as `suggestion` and B as the only one of `further`.
    const suggestions = Array.isArray(candidates) ? candidates.filter(Boolean) : []
    // These objects have to stay the same from one render to the next, since `card` compares them
    // with `===`. Merging them anew each time could leave the chosen one matching no card.
    return [overEntered(input, entry), ...suggestions.map(it => overEntered(it, entry))] as const
  })
  const texts = useShippingAddressConfirmationTranslations()
  const failed = useSharedText('genericErrorMessage', 'That did not work. Please try again.')
  const market = useMarketCountry()
  // An entry with an empty country takes the region names of the market.
  const regions = useRegionNames(entry.country || market)
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const { submitShippingAddressConfirmation } = useShippingAddressFormHelpers()
  // Nothing is chosen beforehand, not even the entered address, so the button at the bottom stays
  // disabled until a card is pressed.
  const [chosen, choose] = useState<CheckedAddress>()
  const { isBusy, run } = useOneRun()
  const leaveSaved = useUnsavedChanges(isBusy ? 'saving' : 'unchanged', {})

  async function confirm(address: CheckedAddress) {
    // Made before anything is awaited, so the failure is handled by what was set up at the time of
    // the press. Its category is the one that `Messages` shows below.
    const showFailure = addressFailure('SHIPPING_ADDRESS', failed)
    // Takes away the message of a former attempt, which would otherwise still stand during the new
    // one.
    clearMessages(['SHIPPING_ADDRESS'])
    try {
      await submitShippingAddressConfirmation(address)
      // Reached only once the address has been accepted. The way out goes through `leaveSaved`,
      // because `useUnsavedChanges` still counts the page as saving at this point.
      leaveSaved(() => leaveAddressForm(navigation))
    } catch (error) {
      // The person stays here with `chosen` unchanged, so the button can be pressed again for
      // another attempt.
      showFailure(error)
    }
  }

  // The test id serves as key because it differs for each card, even when two addresses read the
  // same. The region's name is put in for display only: `choose` gets the address with `region` as
  // it was.
  const card = (address: CheckedAddress, testId: string, title?: string) => (
    <OptionCard
      key={testId}
      selected={address === chosen}
      onPress={() => choose(address)}
      style={styles.card}
      testId={testId}
    >
      {title && <Text style={styles.cardTitle}>{title}</Text>}
      <AddressLines
        lines={fillLines(checkedLines(market), {
          ...address,
          region: nameOfRegion(regions, address.region),
        })}
      />
    </OptionCard>
  )
  // With the suggestions A, B and C the cards are "address-entered", "address-suggested" for A,
  // and below the divider "address-candidate-0" for B and "address-candidate-1" for C. The last
  // two have no title. Without suggestions only the entered address can be chosen, and a text says
  // so.
  return (
    <View style={styles.screen} {...accessibility('confirm-shipping-address')}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.intro}>
          <Heading style={styles.title}>{texts.validation_alert}</Heading>
          <Text style={styles.text}>{texts.address_verification_context}</Text>
        </View>
        <View role="radiogroup" aria-label={texts.validation_alert}>
          {card(original, 'address-entered', texts.original)}
          {suggestion && card(suggestion, 'address-suggested', texts.suggested)}
          {further.length > 0 && <View style={styles.divider} />}
          {further.map((address, index) => card(address, `address-candidate-${index}`))}
        </View>
        {!suggestion && <Text style={styles.none}>{texts.no_suggestions_found}</Text>}
        <View style={styles.edit}>
          <FormButton
            color="white"
            label={texts.cancel}
            onPress={() => navigation.goBack()}
            testId="confirm-shipping-address-edit"
          />
        </View>
      </ScrollView>
      <BottomBar
        label={texts.confirm_address}
        disable={!chosen}
        onPress={() => chosen && run(() => confirm(chosen))}
        testId="confirm-shipping-address-continue"
      />
      {isBusy && <BusyLayer testId="confirm-shipping-address-busy" />}
      <Messages category="SHIPPING_ADDRESS" />
    </View>
  )
}

const { colors, fontSize } = themes

/**
 * `card` comes after the card's own style in `OptionCard`, so its margin of 10 replaces the 20
 * there. The -20 of `edit` undoes the `paddingHorizontal` of `content`; the two have to change
 * together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteSmoke },
  content: { paddingHorizontal: 20, paddingTop: 16, paddingBottom: 20 },
  intro: { marginBottom: 20 },
  title: {
    marginBottom: 12,
    fontFamily: fontFamily.regular,
    fontSize: 24,
    lineHeight: 30,
    color: colors.eerieBlack,
  },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.eerieBlack,
  },
  card: { marginBottom: 10 },
  cardTitle: {
    marginBottom: 8,
    fontFamily: fontFamily.bold,
    fontStyle: 'italic',
    fontSize: fontSize.md,
    color: colors.eerieBlack,
  },
  divider: { height: 10, marginBottom: 10, borderBottomWidth: 1, borderColor: colors.black },
  none: { marginBottom: 20, fontFamily: fontFamily.regular, fontSize: fontSize.md },
  // The button keeps the page's sides free by itself.
  edit: { marginHorizontal: -20 },
})
