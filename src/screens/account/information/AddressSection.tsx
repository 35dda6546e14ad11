/*
 * Shows the address and lets its five lines be edited, with the region's name standing in for its
 * code. The stored address is turned into a `Written` one for the editor, and `save` turns the
 * typed region back into a code before sending. After a successful save the changed address is put
 * into the shared answer and also returned to the editor. Region names depend on the stored
 * country, which is why nothing can be saved before the address was read.
 */
import {
  codeOfRegion,
  nameOfRegion,
  useRegionNames,
} from '@qv/checkout-native/addresses/regionNames'
import { TextField } from '@qv/mobile-ui/form/TextField'
import { phone } from '@qv/platform/phone'
import { isAsking } from '@qv/services/content/PageState'
import type { Answer } from '@qv/services/http/useService'
import { Logger } from '@qv/services/logging/Logger'
import { useMemo } from 'react'
import { View } from 'react-native'
import type { Address } from '../accountServices'
import type { AccountBackend } from './accountBackends'
import { Section, type SectionState, Value } from './Section'
import { texts } from './texts'
import { useEditor } from './useEditor'
import { useSaving } from './useSaving'

type Props = SectionState & {
  backend: AccountBackend
  address: Answer<Address>
  /** After it could not be saved because what is there is not known */
  readAgain: () => void
}

// React Native has Android fill "address-line1" with the region, and "address-line2" with the city.
const [street, addition] =
  phone.platform === 'android'
    ? (['street-address', 'postal-address-extended'] as const)
    : (['address-line1', 'address-line2'] as const)

/** The country is not among them: it stays as it is. */
const lines = [
  { key: 'line1', label: 'addressLine1', autoComplete: street },
  { key: 'line2', label: 'addressLine2', autoComplete: addition },
  { key: 'city', label: 'city', autoComplete: 'postal-address-locality' },
  { key: 'region', label: 'region', autoComplete: 'postal-address-region' },
  { key: 'postalCode', label: 'postalCode', autoComplete: 'postal-code' },
] as const

/** The account keeps a code for some regions, which nobody would type. */
type Written = Address & { regionCode: string }

/**
 * A region without a known name is shown as it is stored. The code is kept beside the name so that
 * `save` can pass it to `codeOfRegion` along with what was typed.
 */
const asWritten = (address: Address, regions: Parameters<typeof nameOfRegion>[0]): Written => ({
  ...address,
  region: nameOfRegion(regions, address.region) ?? address.region,
  regionCode: address.region,
})

/** The service may write an address in its own way. */
const isSame = (one: Address, other: Address) =>
  lines.every(({ key }) => one[key].trim().toLowerCase() === other[key].trim().toLowerCase())

export function AddressSection({ backend, address, readAgain, ...state }: Props) {
  const { error, setError, setUnsaved } = state
  const stored = address.page
  const regions = useRegionNames(stored?.country)
  // Memoised so that the editor gets the same object until the address or the region names change;
  // a fresh one on each render would look like a new stored value.
  const written = useMemo(() => stored && asWritten(stored, regions), [stored, regions])
  const hasError = error !== undefined
  const saveInTurn = useSaving('address', setError)
  const { control, value, ...editor } = useEditor({ stored: written, hasError, save, setUnsaved })

  // `regionCode` is split off here because it is a helper of the form and not part of the address
  // that is sent.
  async function save({ regionCode = '', ...typed }: Partial<Written>, retry: () => void) {
    const log = (failure: unknown) =>
      Logger.error('Error updating account address for user', 'AccountInformation', failure)
    // Without a stored address there is no country to send along. The failed questions are asked
    // again, and the person gets the message and can save once the address is there.
    if (!stored) {
      readAgain()
      log(new Error('The address was not read, so its country is not known'))
      setError(texts.accountNotSaved)
      return
    }
    // If the region was not among the typed values, the stored one is used, so an edit of the city
    // alone leaves the region in place.
    const region = codeOfRegion(regions, typed.region ?? stored.region, regionCode)
    // Order matters: typed lines override stored ones, and the region's code overrides the typed
    // name. The country comes through from `stored` untouched.
    const changed = { ...stored, ...typed, region }
    const isSaved = await saveInTurn({
      send: () => backend.saveAddress(changed),
      // Reads the address back and compares it with what was sent, ignoring case and outer spaces:
      // "Main St " and "MAIN ST" count as the same line. The country is not compared.
      isSaved: async () => isSame(await backend.readAddress(), changed),
      log,
      retry,
    })
    if (!isSaved) return
    // Updates the answer held by the page, so the new address shows without another read.
    address.keep(() => changed)
    // The editor gets the written form, with the region's name again instead of the code.
    return asWritten(changed, regions)
  }

  const edit = { label: 'show-address-edit-btn', ...editor }
  // Empty lines are left out when viewing, so an address without a second line leaves no gap.
  // During a first read, when nothing is stored, the full list is used instead.
  const shown = lines.filter(({ key }) => value[key])
  return (
    <Section title={texts.accountAddress} edit={edit} error={error} setError={setError}>
      {editor.isEditing ? (
        lines.map(({ key, label, autoComplete }) => (
          <TextField
            key={key}
            control={control}
            name={key}
            label={texts[label]}
            autoComplete={autoComplete}
          />
        ))
      ) : (
        <View>
          {(isAsking(address) && !stored ? lines : shown).map(({ key }) => (
            <Value key={key} text={value[key]} isReading={isAsking(address)} />
          ))}
        </View>
      )}
    </Section>
  )
}
