/*
 * Draws the fields of a market at once and hands them its place lists, which hold nothing until
 * they have been loaded.
 */
import { AddressFields } from '../AddressFields'
import type { AddressForm } from '../AddressForm'
import { marketFields } from '../marketFields'
import { type MarketWithLists, usePlaceLists } from './usePlaceLists'

/** An address whose places are chosen from lists */
export function ListedFields({ form, market }: { form: AddressForm; market: MarketWithLists }) {
  const lists = usePlaceLists(form, market)
  return (
    <AddressFields form={form} fields={marketFields[market]} postalMarket={market} lists={lists} />
  )
}
