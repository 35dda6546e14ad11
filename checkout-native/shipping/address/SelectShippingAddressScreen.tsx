/*
 * Lists the addresses an order can go to as radio cards and writes the marked one to the checkout
 * store when the person goes on. Saved addresses come from useSavedAddresses, while the standing
 * selection and the current addressChoice come from the store. A tap is kept in local state until
 * then, so leaving the screen another way changes nothing in the order. Editing and adding prepare
 * the store for the address form and then navigate to it.
 */
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { useShippingAddressTranslations } from '../../addresses'
import { BottomBar } from '../../look/BottomBar'
import { BusyLayer } from '../../look/BusyLayer'
import { themes } from '../../look/theme'
import { forEachBuyer } from '../../navigation/forEachBuyer'
import { leaveChoice } from '../../navigation/leaveChoice'
import type { CheckoutRoutes } from '../../navigation/screens'
import { findAddress } from '../../services/order/addressList'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import type { ShippingAddress } from '../../services/profiles/ShippingProfileClient'
import { OptionCard } from '../OptionCard'
import { ShippingAddressSummary } from './ShippingAddressSummary'
import { useSavedAddresses } from './useSavedAddresses'

/** An address that serves this order alone is among the choices, too. */
const withChosen = (list: ShippingAddress[], chosen: ShippingAddress | null) =>
  !chosen || findAddress(list, chosen) ? list : [chosen, ...list]

/** Which of somebody's addresses the order goes to */
export const SelectShippingAddressScreen = forEachBuyer(() => {
  const texts = useShippingAddressTranslations()
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const { list, state, retry } = useSavedAddresses()
  const selected = useCheckoutStore(s => s.selectedShippingAddress)
  const choice = useCheckoutStore(s => s.addressChoice)
  // The mark remembers the addressChoice object in force at the tap. Once the store holds another
  // object there, the comparison by identity below fails and the store's selection counts again.
  const [marked, mark] = useState<{ address: ShippingAddress; choice: object }>()
  // An address that was just entered on the form over this screen is chosen here as well. A list that
  // has come again is no choice.
  const wanted = marked?.choice === choice ? marked.address : selected
  // Starts with the saved list, or an empty one, and puts the selected and then the marked address
  // in front if they are not in it. With A and B saved and T used for this order alone, the result
  // is T, A, B. Marking A afterwards keeps T on the screen, because the selection is still added
  // first.
  const addresses = [selected, wanted].reduce(withChosen, list ?? [])
  // A reloaded list holds new objects for the same addresses. The lookup yields the object from
  // the current array, which the cards need because they compare with ===.
  const chosen = findAddress(addresses, wanted)

  function edit(address?: ShippingAddress) {
    // All three fields are set before navigating, since the form reads its first values from the
    // store as it is built. A parked entry left here would win over the address that was tapped.
    // Without an argument the address is undefined, and the form starts as a new one.
    useCheckoutStore.setState({
      shippingAddressToEdit: address,
      shippingAddressFormState: undefined,
      isForcedShippingAddressEntry: false,
    })
    navigation.navigate('Edit Shipping Address')
  }
  function goOn() {
    // Without any address to choose, undefined becomes null, the store's value for no selection.
    useCheckoutStore.getState().setSelectedShippingAddress(chosen ?? null)
    leaveChoice(navigation)
  }

  // A failed load doesn't take the place of the cards: the panel with the retry stands above them,
  // so an address already selected for the order and the button for a new one stay within reach.
  // The busy layer comes last, after the bottom bar.
  return (
    <View style={styles.screen} {...accessibility('select-shipping-address')}>
      <ScrollView contentContainerStyle={styles.content}>
        {state === 'failed' && <ErrorScreen smallContainer refresh={retry} />}
        <View role="radiogroup" aria-label={texts.saved_addresses}>
          {addresses.map((address, index) => (
            <OptionCard
              // biome-ignore lint/suspicious/noArrayIndexKey: an address may come without an id
              key={index}
              selected={address === chosen}
              onPress={() => mark({ address, choice })}
              style={styles.card}
              testId={`shipping-address-${index}`}
              action={
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={[texts.edit_text, address.shippingAddress1].join(' ')}
                  onPress={() => edit(address)}
                  style={styles.edit}
                  {...accessibility(`shipping-address-edit-${index}`)}
                >
                  <View style={styles.underline}>
                    <Text style={styles.editText}>{texts.edit_text}</Text>
                  </View>
                </Pressable>
              }
            >
              <ShippingAddressSummary address={address} />
              {address.defaultShipping && (
                <Text style={styles.default}>{texts.default_address_text}</Text>
              )}
            </OptionCard>
          ))}
        </View>
        <Pressable
          accessibilityRole="button"
          onPress={() => edit()}
          style={styles.add}
          {...accessibility('shipping-address-add')}
        >
          <Icon iconName="ADD" size={22} color={themes.colors.black} />
          <Text style={styles.addText}>{texts.add}</Text>
        </Pressable>
      </ScrollView>
      <BottomBar
        label={texts.continue_text}
        onPress={goOn}
        testId="select-shipping-address-continue"
      />
      {state === 'waiting' && <BusyLayer testId="select-shipping-address-busy" />}
    </View>
  )
})

const { colors } = themes

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteSmoke },
  content: { padding: 20 },
  card: { marginBottom: 10 },
  default: {
    marginTop: 10,
    fontFamily: fontFamily.regular,
    fontStyle: 'italic',
    fontSize: 12,
    lineHeight: 14,
    color: colors.darkPrimary,
  },
  edit: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20 },
  underline: { borderBottomWidth: 1, borderColor: colors.black },
  editText: { fontFamily: fontFamily.bold, fontSize: 12, lineHeight: 16, color: colors.black },
  add: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  addText: {
    marginLeft: 10,
    fontFamily: fontFamily.bold,
    fontSize: 14,
    textTransform: 'uppercase',
    color: colors.black,
  },
})
