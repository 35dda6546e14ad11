import { useCheckoutStore } from '../../services/order/checkoutStore'
import { TEMP_ADDRESS_ID } from '../../services/profiles/ShippingProfileClient'

/** Another phone has removed the address meanwhile. */
export class AddressRemoved extends Error {
  override name = 'AddressRemoved'
}

/** From then on it serves this order alone, unless the person wants it to be saved again. */
export const letGoOfAddress = () =>
  useCheckoutStore.setState(
    ({ shippingAddressToEdit: opened, shippingAddressFormState: entry }) => ({
      shippingAddressToEdit: opened && { ...opened, beShippingAddressId: TEMP_ADDRESS_ID },
      shippingAddressFormState: entry && { ...entry, save: false },
    }),
  )
