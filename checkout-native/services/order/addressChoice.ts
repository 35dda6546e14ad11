import { TEMP_ADDRESS_ID } from '../profiles/ShippingProfileClient'
import type { CheckoutOperations, GetState, SetState } from './checkoutState'
import { defaultFirst } from './defaultFirst'
import { Questions } from './Questions'

export const addressQuestions = new Questions()

/** Where an order goes */
export const addressChoice = (
  set: SetState,
  get: GetState,
): Pick<CheckoutOperations, 'loadShippingAddressList'> => ({
  async loadShippingAddressList(client) {
    const question = addressQuestions.ask()
    const addresses = await client.getShippingAddresses()
    if (!addresses) throw new Error('A list of addresses was expected')
    if (!addressQuestions.isNews(question)) return
    const list = defaultFirst(addresses, address => address.defaultShipping)
    const { selectedShippingAddress: chosen } = get()
    const id = chosen?.beShippingAddressId
    const kept =
      id === TEMP_ADDRESS_ID ? chosen : list.find(address => address.beShippingAddressId === id)
    set({ shippingAddressList: list, selectedShippingAddress: kept ?? list[0] ?? null })
  },
})
