import { isRecord } from '@qv/services/isRecord'

/** How long people bind themselves to a recurring order */
export type ContractLengthOption = {
  value?: number | string
  contractType?: string
  displayText: string
}

function readJson(text: unknown): unknown {
  try {
    return JSON.parse(String(text))
  } catch {
    return undefined
  }
}

/** The default comes first. Entries that cannot be read are left out. */
export function readContractLengths(entries: unknown, text: string): ContractLengthOption[] {
  const options: ContractLengthOption[] = []
  for (const entry of Array.isArray(entries) ? entries.map(readJson).filter(isRecord) : []) {
    const { length, contractType, isDefault } = entry
    const displayText = text.replace('{months}', () => String(length))
    const option = { value: length, contractType, displayText } as ContractLengthOption
    if (isDefault === true) options.unshift(option)
    else options.push(option)
  }
  return options
}
