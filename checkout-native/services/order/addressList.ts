import { addressTexts } from '../profiles/addressForm'
import { type ShippingAddress, TEMP_ADDRESS_ID } from '../profiles/ShippingProfileClient'

/** An address that was saved here. For a while, the service's list can still be that of before. */
export type SavedAddress = {
  address: ShippingAddress
  /** How the list may have it until then; nothing for a new one */
  former: ShippingAddress[]
}

type Field = keyof ShippingAddress
const fieldsOfForm: Field[] = [...addressTexts, 'defaultShipping']

const hasSame = (one: ShippingAddress, other: ShippingAddress, fields: Field[]) => {
  const read = (value: ShippingAddress[Field]) =>
    typeof value === 'string' ? value.trim() : value || ''
  return fields.every(field => read(one[field]) === read(other[field]))
}

/** Whether the form of an address would show the same for both */
export const isInFormAs = (one: ShippingAddress, other: ShippingAddress) =>
  hasSame(one, other, fieldsOfForm)

/** Whether they are one address. A service may write it in capitals. */
const saysSame = (one: ShippingAddress, other: ShippingAddress) => {
  const read = (address: ShippingAddress) =>
    addressTexts.map(field => `${address[field] ?? ''}`.trim().toLowerCase()).join('\n')
  return read(one) === read(other)
}

/** Whether the service can be told by it which address is meant */
export const isOwnId = (id: number | null | undefined) =>
  id !== undefined && id !== null && id !== TEMP_ADDRESS_ID

const withId = (list: ShippingAddress[], id: number | null | undefined) =>
  list.filter(address => (address.beShippingAddressId ?? undefined) === (id ?? undefined))

/** An address in a list that may have come anew. Where ids are missing or equal, its texts decide. */
export function findAddress(list: ShippingAddress[], wanted: ShippingAddress | null | undefined) {
  if (!wanted || list.includes(wanted)) return wanted ?? undefined
  const same = withId(list, wanted.beShippingAddressId)
  if (same.length === 1 && isOwnId(wanted.beShippingAddressId)) return same[0]
  return same.find(address => saysSame(address, wanted))
}

/** The only default, if it is one */
const asDefault = (list: ShippingAddress[], saved: ShippingAddress) =>
  saved.defaultShipping
    ? list.map(it => (it === saved || !it.defaultShipping ? it : { ...it, defaultShipping: false }))
    : list

/**
 * Puts into a list what was saved. It is `isSettled` once the service has it, or something newer; then
 * `listed` is its record there.
 */
function place(list: ShippingAddress[], { address, former }: SavedAddress) {
  const id = address.beShippingAddressId
  const same = isOwnId(id) ? withId(list, id) : list
  const isSure = isOwnId(id) && same.length === 1
  const changed = fieldsOfForm.filter(field => former.some(it => !hasSame(it, address, [field])))
  const isLike = (one: ShippingAddress, other: ShippingAddress) =>
    isSure ? hasSame(one, other, changed) : saysSame(one, other)
  const listed = same.find(it => isLike(it, address))
  if (listed) return { list, listed, isSettled: true }
  const stale = same.find(it => former.some(before => isLike(it, before)))
  // It was changed elsewhere since, or deleted.
  if (former.length && !stale)
    return { list, listed: isSure ? same[0] : undefined, isSettled: true }
  const placed = stale ? list.map(it => (it === stale ? address : it)) : [...list, address]
  return { list: asDefault(placed, address), isSettled: false }
}

/** What somebody's addresses are by a list of the service and by what was saved here */
export function mergeSaved(answered: ShippingAddress[], saved: SavedAddress[]) {
  let list = answered
  const listed = new Map<ShippingAddress, ShippingAddress>()
  const savedAddresses = saved.filter(each => {
    const placed = place(list, each)
    list = placed.list
    if (placed.listed) listed.set(each.address, placed.listed)
    return !placed.isSettled
  })
  return { list, savedAddresses, listed }
}

/** Adds an address that the service has just saved to those that its list may not have yet. */
export function addSaved(
  saved: SavedAddress[],
  address: ShippingAddress,
  former?: ShippingAddress,
): SavedAddress[] {
  const earlier = former && saved.find(it => findAddress([it.address], former))
  const others = saved
    .filter(it => it !== earlier)
    .map(it => ({ ...it, address: asDefault([it.address], address)[0] ?? it.address }))
  return [...others, { address, former: former ? [...(earlier?.former ?? []), former] : [] }]
}
