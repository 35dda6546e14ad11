/*
 * Gives the suggestion widgets their two press handlers and logs what happens to the products. The
 * screen picks the event names and the shape of their parameters. `open` leads to the product's
 * page, while `add` puts a variant into the cart and then, if the page is still in front, shows
 * `AddedToCartAlert`, whose buttons log and close it or go on to the cart.
 */
import { useAddToCart } from '@qv/checkout-native/useAddToCart'
import type { Device } from '@qv/device-records/devices/Device'
import type { ProductVariant } from '@qv/dralm-api/products/Product'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { pulse } from '@qv/platform/haptics'
import { getCartRoute } from '@qv/services/cart/cartInUse'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { logDeviceEvent } from '../deviceLog'
import { getLiveDevice } from '../devices/state/useLiveDevice'
import { AddedToCartAlert, type AlertTexts } from './AddedToCartAlert'
import { type SuggestionEvents, type SuggestionScreen, suggestionEvents } from './suggestionEvents'

export type SuggestionHost = { device: Device; screen: SuggestionScreen }

/** What a press on a suggested product does, and one on its cart button. */
export function useSuggestionPresses(
  { device, screen }: SuggestionHost,
  skus: string[],
  texts: AlertTexts,
) {
  const navigation = useNavigation()
  const { showOne } = usePanels()
  const addToCart = useAddToCart()
  const events: SuggestionEvents = suggestionEvents[screen]
  const isTreatment = screen === 'TreatmentCompleteScreen'
  // The device is looked up anew for each event, so an entry has its state at that moment and not
  // at the time of drawing.
  const log = (event: string, params = {}) =>
    logDeviceEvent(event, screen, params, getLiveDevice(device))

  // Without a dependency list this runs after every render of the widget. Adding one would change
  // what the log counts.
  useEffect(() => {
    if (!events.shown) return
    const userType = useAuthStore.getState().user?.user_profile?.beType ?? ''
    // The treatment event takes the SKUs as one string, such as "01110601,01120601", the routine
    // event as an array.
    const shown = isTreatment ? { upsellSKUs: skus.join() } : { routineProductSKUs: skus }
    log(events.shown, { ...shown, userType })
  })

  return {
    open(productId: string) {
      log(events.opened, isTreatment ? { sku: productId } : { productID: productId })
      navigation.navigate('Product Detail', { productId })
    },

    async add(variant: ProductVariant) {
      pulse()
      const result = await addToCart(variant)
      // Anything but `added` ends here, with neither an event nor an alert.
      if (result.status !== 'added') return
      log(events.added, { productName: variant.Title })
      // On another page, the number in the header tells enough.
      if (!navigation.isFocused()) return
      showOne(answer => {
        // Logged outside of `answer`, since only an alert whose answers do nothing closes with its
        // page
        const close = answer()
        return (
          <AddedToCartAlert
            name={variant.Title ?? ''}
            picture={variant.Image}
            itemCount={result.itemCount}
            texts={texts}
            onClose={() => {
              log(events.alertClosed)
              close()
            }}
            onViewCart={answer(() => {
              log(events.cartOpened)
              navigation.navigate(getCartRoute())
            })}
          />
        )
      })
    },
  }
}
