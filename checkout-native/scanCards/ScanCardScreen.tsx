/*
 * Lets somebody redeem scan cards for the recurring products of their cart, lists those already
 * redeemed, and leads on from there. The form's state is kept in the screen, above the part that
 * swaps the field for the text about the limit, so it outlasts that swap. Adding, removing and
 * going on share one `run`, and both kinds of change go through `change`, which turns a thrown
 * error into a message and a result. List and limit are drawn from the cart store, messages from a
 * store of their own.
 */
import { useUnsavedWork } from '@qv/mobile-ui/alerts/useUnsavedWork'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PressPause } from '@qv/mobile-ui/base/PressPause'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useOneRun } from '@qv/mobile-ui/useOneRun'
import { accessibility } from '@qv/services/accessibility'
import { rememberBuyer } from '@qv/services/cart/cartMarket'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { describeError } from '@qv/services/logging/describeError'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import type { ComponentProps } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FormButton, formStyles, inputStyles } from '../form'
import { BottomBar } from '../look/BottomBar'
import { BusyLayer } from '../look/BusyLayer'
import { themes, typography } from '../look/theme'
import { forEachBuyer } from '../navigation/forEachBuyer'
import { openOverCart } from '../navigation/openOverCart'
import type { CheckoutRoutes } from '../navigation/screens'
import type { ScanCard } from '../services/cart/Cart'
import { useCart, useCartStore } from '../services/cart/cartStore'
import { refreshCart } from '../services/cart/checkoutCart'
import { updateCartScanCard } from '../services/cart/nativeCart'
import { Messages } from '../services/messages/Messages'
import { clearMessages, showMessage, useMessageStore } from '../services/messages/messageStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { AddScanCard, useScanCardForm } from './AddScanCard'

/**
 * Clears its category first, so that what stands there afterwards belongs to this attempt. An
 * error ends here: the caller gets 'failed' in its place. A card that is refused with just a
 * message does not count as failed.
 */
async function change(card: ScanCard, isAdding: boolean) {
  clearMessages(['SCAN_CARD'])
  try {
    return await updateCartScanCard(card, isAdding)
  } catch (error) {
    const { message } = describeError(error)
    // An error without a text still needs one, because `goOn` stays on the page only if it finds a
    // message.
    showMessage(message || 'Unable to add/remove scan card to cart', 'ERROR', 'SCAN_CARD')
    return 'failed'
  }
}

/**
 * Asks the store at the moment of the call and not through a render, so that `goOn` sees what was
 * shown while it waited.
 */
const hasMessages = () =>
  useMessageStore.getState().messages.some(({ category }) => category === 'SCAN_CARD')

/** The cards that somebody redeems with the monthly products of their cart */
export const ScanCardScreen = forEachBuyer(() => {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const { continueText } = useStringsStore(s => s.checkoutCommon)
  const next = useSharedText('next', 'Next')
  const load = useCartStore(s => s.load)
  const isEmpty = useCart().lineItems.length === 0
  const { canAdd } = useLimit()
  const { isBusy, run } = useOneRun()
  // Lines that are already there outweigh the state of loading: with any in the cart, neither a
  // new wait nor a failed load hides the cards.
  const isWaiting = isEmpty && load === 'waiting'
  const form = useScanCardForm()
  // "Continue" redeems what is typed; whoever goes back may think that this does, too.
  useUnsavedWork(canAdd && !isBusy && form.card.scanNumber ? 'changed' : 'unchanged')

  async function add() {
    // After a failure the number stays but is no longer new, so "Continue" will not send it again
    // by itself, while the button for redeeming still does. Any other result empties the field, a
    // refusal included.
    if ((await change(form.card, true)) === 'failed') form.keepForAnotherTry()
    else form.clear()
  }

  const goOn = () =>
    run(async () => {
      // Without room there is no field, a number that is not new was tried before, and blanks
      // alone count as nothing. In these cases the press goes straight on, even with an old
      // message in view. That is how a second press gets past a card that failed.
      if (canAdd && form.isNew && form.card.scanNumber) {
        // Taken before the wait, because afterwards it could only tell who is there by then.
        const isSameBuyer = rememberBuyer()
        await add()
        // Meanwhile they may have left, or a notification have opened another page.
        if (!isSameBuyer() || !navigation.isFocused() || hasMessages()) return
      }
      openOverCart(navigation)
    })

  return (
    <View style={styles.screen} {...accessibility('scan-cards')}>
      <Messages category="SCAN_CARD" isInPlace />
      {isEmpty && load === 'failed' ? (
        <ErrorScreen refresh={refreshCart} />
      ) : (
        <FormScroll contentContainerStyle={formStyles.formContainer}>
          <SafeArea edges={['left', 'right']}>
            {!isWaiting && (
              <ScanCards form={form} isBusy={isBusy} run={run} onAdd={() => run(add)} />
            )}
          </SafeArea>
        </FormScroll>
      )}
      {/* The second of a double press would lead past what the first has the page say. */}
      <PressPause isInView={!isBusy}>
        <BottomBar label={continueText || next} onPress={goOn} testId="scan-cards-continue" />
      </PressPause>
      {(isBusy || isWaiting) && <BusyLayer testId="scan-cards-busy" />}
    </View>
  )
})

/**
 * Two monthly pieces that allow one card each give a limit of 2: with one card redeemed 1 < 2
 * leaves room, with two 2 < 2 does not. A cart that allows none has 0 < 0, so it shows the text
 * about the limit from the start.
 */
function useLimit() {
  const cart = useCart()
  const limit = cart.getTotals().scanQualifiedCount
  return { limit, canAdd: (cart.scanCards?.length ?? 0) < limit }
}

/**
 * `run` is for the buttons that remove a card; the rest is passed on to `AddScanCard` as it is.
 */
type Props = ComponentProps<typeof AddScanCard> & Pick<ReturnType<typeof useOneRun>, 'run'>

function ScanCards({ run, ...adding }: Props) {
  const texts = useStringsStore(s => s.scanCard)
  const remove = useSharedText('remove', 'Remove')
  // A cart may come without a list, which is the same here as an empty one.
  const { scanCards = [] } = useCart()
  const { limit, canAdd } = useLimit()
  return (
    <>
      {canAdd ? (
        <>
          <Heading style={[typography.h3, styles.heading]}>{texts.addNewScanCardTxt}</Heading>
          <AddScanCard {...adding} />
        </>
      ) : (
        <Text style={styles.limit} {...accessibility('scan-card-limit')}>
          {texts.scanCardLimitTxt?.replace('{scanCardCnt}', String(limit))}
        </Text>
      )}
      {scanCards.length > 0 && (
        <Heading style={[typography.h3, styles.heading, styles.redeemed]}>
          {texts.redeemedScanCardsTxt}
        </Heading>
      )}
      {scanCards.map((card, index) => (
        <View key={card.scanNumber} role="group" aria-label={card.scanNumber} style={styles.card}>
          <Text
            style={[inputStyles.inputBox, styles.number]}
            {...accessibility(`scan-card-${index}`)}
          >
            {card.scanNumber}
          </Text>
          <View>
            <FormButton
              color="white"
              outline
              label={texts.removeTxt || remove}
              onPress={() => run(() => change(card, false))}
              testId={`scan-card-remove-${index}`}
            />
          </View>
        </View>
      ))}
    </>
  )
}

const { colors, fontSize } = themes

/**
 * `number` follows the shared input style where it is used, so its values win. `flex: 1` with
 * `minWidth: 0` lets it shrink to what the button leaves.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteSmoke },
  heading: { marginBottom: 12, marginHorizontal: 20, color: colors.black },
  redeemed: { marginTop: 20 },
  limit: {
    marginHorizontal: 20,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.lg,
    lineHeight: 24,
    color: colors.darkPrimary,
  },
  card: { flexDirection: 'row', marginLeft: 20 },
  // A long one has two lines beside a long word.
  number: {
    flex: 1,
    minWidth: 0,
    height: 'auto',
    marginBottom: 12,
    marginRight: -8,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    color: colors.darkPrimary,
    backgroundColor: colors.whiteSmoke,
  },
})
