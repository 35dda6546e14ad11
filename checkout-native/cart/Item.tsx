/*
 * Draws one cart line with its picture, title, stepper, price, recurring box and remove button,
 * and an unfolding description. What the person picks lives in the useChoice hook, and the
 * controls show that choice, while the prices come from the line item itself. A quantity beyond
 * the limit takes another path: it is reported and answered with a message instead of being
 * stepped to. The parent can also send the keyboard to the box or the remove button by passing a
 * place.
 */
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { CheckBox } from '@qv/mobile-ui/base/CheckBox'
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { leadTo } from '@qv/platform/leadTo'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { themes, typography } from '../look/theme'
import type { LineItem } from '../services/cart/LineItem'
import { getItemPurchaseTypes } from '../services/cart/purchaseTypes'
import { useConfigStore } from '../services/configuration/configStore'
import { showMessage } from '../services/messages/messageStore'
import { useStringsStore } from '../services/strings/stringsStore'
import { usePsvLabel } from '../services/strings/usePsvLabel'
import { Description } from './Description'
import { isTooMany, lineKey } from './lineChoice'
import { Stepper } from './Stepper'
import { type LineChanges, useChoice } from './useChoice'

const picture = { width: 80, height: 100 }
/**
 * Side of the square remove button, from which the title's margin is worked out as well.
 */
const trash = 40

/** A part of a row that the keyboard is led to */
export type Place = { part: 'recurring' | 'remove' }

export type ItemProps = LineChanges & {
  item: LineItem
  onRemove: (line: LineItem) => Promise<boolean>
  /**
   * Compared by identity: a new object leads the keyboard again even if it names the same part,
   * while passing the same object again does nothing.
   */
  reached?: Place
  /** The names of the sales that run now */
  events: string[]
  showPsv: boolean
}

/** One line of the cart */
export function Item({ item, onRemove, reached, events, showPsv, ...changes }: ItemProps) {
  const { title, sku, description } = item
  const texts = useStringsStore(s => s.general)
  const psvLabel = usePsvLabel()
  const hasRecurringBox = useConfigStore(s => Boolean(s.cart?.showCartZrmCheckBox))
  const failed = useSharedText('genericErrorMessage', 'That did not work. Please try again.')
  const removeName = useSharedText('remove', 'Remove')
  const [isOpen, setIsOpen] = useState(false)
  // The hook gets the same refusal as the stepper's path below, so both ways of asking for too
  // much end in one message.
  const { choice, step, type, toggle, forget, report } = useChoice(item, {
    ...changes,
    onTooMany: refuse,
  })
  const { orderOnly, subscriptionOnly } = getItemPurchaseTypes(item)
  const places = {
    recurring: useRef<ComponentRef<typeof Pressable>>(null),
    remove: useRef<ComponentRef<typeof Pressable>>(null),
  }
  // An effect event reads the refs of the latest render without being a dependency, so the effect
  // runs for a new place and not for every redraw.
  const lead = useEffectEvent(({ part }: Place) => leadTo(places[part].current))
  useEffect(() => {
    if (reached) lead(reached)
  }, [reached])
  // A product sold in just one way can't be switched: the box stays visible but is disabled and
  // faded.
  const isFixed = orderOnly || subscriptionOnly
  const fold = () => setIsOpen(!isOpen)

  // The message is shown at once, without waiting for the service. If the promise gives false, the
  // first showing stands and isn't repeated. An empty text from the store falls back to the
  // general one, in which there may be no {qty} to fill.
  async function refuse(quantity: number, isTaken: Promise<boolean>) {
    const message = (texts.qtyChangedAtpErrorTxt || failed).replace('{qty}', String(quantity))
    showMessage(message, 'ERROR', 'CART')
    // A change of the cart that succeeds clears this message, so it is shown once more.
    if (await isTaken) showMessage(message, 'ERROR', 'CART')
  }

  // The stepper hands over the quantity wanted, but step() takes a difference: from 2, a wish for
  // 3 becomes step(1) and a wish for 1 becomes step(-1). The limit is checked first, so a refused
  // quantity never reaches step().
  function stepTo(quantity: number) {
    if (isTooMany(item, quantity)) void refuse(quantity, report())
    else step(quantity - choice.quantity)
  }

  return (
    <View style={styles.card} {...accessibility(`cart-line-${lineKey(item)}`)}>
      <View style={styles.row}>
        <ProductPicture
          uri={item.thumbnail}
          iconSize={48}
          style={styles.picture}
          label="cart-line-picture"
        />
        <View style={styles.column}>
          <Pressable
            accessibilityRole={description ? 'button' : undefined}
            aria-expanded={description ? isOpen : undefined}
            disabled={!description}
            hitSlop={{ top: 12, bottom: 4 }}
            onPress={fold}
            style={styles.title}
          >
            <Text style={[typography.h4, styles.text]} {...accessibility('cart-line-title')}>
              {title}
            </Text>
          </Pressable>
          <Text style={styles.sku} {...accessibility('cart-line-sku')}>
            {`${texts.item ?? ''}# ${sku}`}
          </Text>
          <View style={styles.amounts}>
            <Stepper name={title} quantity={choice.quantity} onStep={stepTo} onType={type} />
            <View style={styles.price}>
              <Text style={[typography.h3, styles.text]} {...accessibility('cart-line-price')}>
                {item.getFormattedLinePrice(events)}
              </Text>
              {showPsv && (
                <Text style={styles.sku} {...accessibility('cart-line-psv')}>
                  {`${item.getFormattedLinePv(events)}\u00a0${psvLabel ?? ''}`}
                </Text>
              )}
            </View>
          </View>
          {hasRecurringBox && texts.zrmLabel && (
            <View style={[styles.recurring, isFixed && styles.fixed]}>
              <CheckBox
                ref={places.recurring}
                accessibilityLabel={`${texts.zrmLabel}: ${title}`}
                isTicked={!choice.oneTime}
                disabled={isFixed}
                onPress={toggle}
                {...accessibility('cart-line-recurring')}
              />
              <Text style={styles.recurringText}>{texts.zrmLabel}</Text>
            </View>
          )}
        </View>
      </View>
      <Pressable
        ref={places.remove}
        accessibilityRole="button"
        accessibilityLabel={`${removeName}: ${title}`}
        hitSlop={4}
        onPress={() => {
          // Both calls happen within one press, with forget() first, so no other event can come
          // between them. The removal isn't awaited; its outcome is for the parent to handle.
          forget()
          void onRemove(item)
        }}
        style={styles.remove}
        {...accessibility('cart-line-remove')}
      >
        <Icon iconName="TRASH" size={24} color={themes.colors.eerieBlack} />
      </Pressable>
      {description && <Description text={description} isOpen={isOpen} onPress={fold} />}
    </View>
  )
}

const { colors, fontSize } = themes

/**
 * The remove button sits in the card's corner, outside the padding of 12, so the title has to keep
 * clear of 40 - 12 = 28. The title's minimum height is 28 too, which its hitSlop of 12 above and 4
 * below extends to 44 for touches. A change to the padding has to be carried over to both.
 */
const styles = StyleSheet.create({
  card: { padding: 12, backgroundColor: colors.white },
  row: { flexDirection: 'row', gap: 12 },
  picture: { ...picture, aspectRatio: undefined },
  column: { flex: 1, gap: 6 },
  title: { minHeight: trash - 12, marginRight: trash - 12 },
  text: { color: colors.eerieBlack },
  sku: { fontFamily: fontFamily.regular, fontSize: fontSize.sm, color: colors.lightPrimary },
  // A long price stands in a line of its own.
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  price: { flexGrow: 1, alignItems: 'flex-end' },
  recurring: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 32 },
  fixed: { opacity: 0.4 },
  recurringText: {
    flex: 1,
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    color: colors.eerieBlack,
  },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: trash,
    height: trash,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
