/*
 * Decides where an order goes, through operations built around the store's `set` and `get`. An
 * address that was just saved is shown at once and waits in `savedAddresses`; a later load merges
 * those with the service's list and drops the ones that are settled. `addressQuestions` is shared
 * with the store, which has late answers dropped when the person or country changes.
 */
import { type ShippingAddress, TEMP_ADDRESS_ID } from '../profiles/ShippingProfileClient'
import { addSaved, findAddress, isOwnId, mergeSaved } from './addressList'
import type { CheckoutOperations, CheckoutState, GetState, SetState } from './checkoutState'
import { defaultFirst } from './defaultFirst'
import { Questions } from './Questions'

export const addressQuestions = new Questions()

type AddressOperations = Pick<
  CheckoutOperations & CheckoutState,
  'setSelectedShippingAddress' | 'keepShippingAddress' | 'loadShippingAddressList' | 'endDelivery'
>

/** Nobody is entering an address. */
export const noAddressEntry = {
  shippingAddressFormState: undefined,
  shippingAddressToEdit: undefined,
  isForcedShippingAddressEntry: false,
}

/** Whether the order goes to an address that was among the saved ones, and is not any more */
export function isAddressRemoved(state: CheckoutState): boolean {
  const { selectedShippingAddress: address, shippingAddressList: list } = state
  return Boolean(list && isOwnId(address?.beShippingAddressId) && !findAddress(list, address))
}

const defaultOf = (list: ShippingAddress[]) =>
  list.find(it => it.defaultShipping) ?? list[0] ?? null

/** Where an order goes */
export const addressChoice = (set: SetState, get: GetState): AddressOperations => ({
  // Makes a new `addressChoice` record even for the same address, since an order that was sent
  // compares records by identity. Null counts as no choice, so the default may step in.
  setSelectedShippingAddress: address =>
    set({ selectedShippingAddress: address, addressChoice: { isMade: address !== null } }),

  keepShippingAddress(saved, former) {
    const { shippingAddressList: known } = get()
    // A number that another address has already tells nothing.
    const isTaken =
      !former && known?.some(it => it.beShippingAddressId === saved.beShippingAddressId)
    const address = isTaken ? { ...saved, beShippingAddressId: TEMP_ADDRESS_ID } : saved
    const savedAddresses = addSaved(get().savedAddresses, address, former)
    // Without a loaded list it stays undefined, and the address waits in `savedAddresses` alone.
    set({ savedAddresses, shippingAddressList: known && mergeSaved(known, savedAddresses).list })
    return address
  },

  async loadShippingAddressList(client) {
    const question = addressQuestions.ask()
    const addresses = await client.getShippingAddresses()
    if (!addresses) throw new Error('A list of addresses was expected')
    // Comes after the check above, so that a failed answer does not count and an earlier question
    // can still be answered.
    if (!addressQuestions.isNews(question)) return
    // Read after the wait, to see what was chosen meanwhile.
    const { selectedShippingAddress: chosen, addressChoice: choice, isAddressHeld } = get()
    const { list, savedAddresses, listed } = mergeSaved(addresses, get().savedAddresses)
    // An address kept under `TEMP_ADDRESS_ID` is not found in the service's list by that id.
    // `listed` leads from it to the service's record, which has the real one.
    const saved = findAddress([...listed.keys()], chosen)
    const kept = (saved && listed.get(saved)) ?? findAddress(list, chosen)
    // An order goes nowhere else by itself, though the address is no longer among the saved ones.
    const isKept = chosen && (choice.isMade || isAddressHeld)
    set({
      savedAddresses,
      shippingAddressList: defaultFirst(list, address => address.defaultShipping),
      selectedShippingAddress: kept ?? (isKept ? chosen : defaultOf(list)),
    })
  },

  endDelivery() {
    const { selectedShippingAddress: chosen, shippingAddressList, savedAddresses } = get()
    // Before the list has come, what was saved here stands in for it.
    const list = shippingAddressList ?? savedAddresses.map(({ address }) => address)
    set({
      selectedShippingAddress: findAddress(list, chosen) ?? defaultOf(list),
      selectedShipMethod: null,
      shipMethodList: undefined,
      selectedPickupLocation: null,
      availablePickupLocations: null,
    })
  },
})
