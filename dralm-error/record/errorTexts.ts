import { isRecord } from '@qv/services/isRecord'
import { readJsonItem, writeJsonItem } from '@qv/services/jsonItem'

/** What the error views say where the CMS says nothing. They read it whenever they draw. */
export const ErrorTexts = {
  errorText: 'Something Went Wrong!',
  errorDescription: "We're working on it.",
  refreshText: 'REFRESH',
  maintenanceErrorText: "We're improving your Experience",
  maintenanceErrorDescription: 'Brivo is down for scheduled maintenance. Please try again later.',
  closeText: 'CLOSE',
  error401Title: 'Whoops! Still with us?',
  error401Description: 'We signed you out to keep your information safe. Please sign in again.',
  signInText: 'Sign In',
  noInternetTitle: 'No Internet Detected',
  noInternetDescrition:
    "It looks like you're not connected to the internet. Please try to reconnect.",
  tryAgain: 'Try Again',
  noDataFoundTitle: 'No Data Found',
  somethingWentWrong: 'Something Went Wrong!',
  checkConnection: "We're working on it.",
  noProductDataTitle: 'No Product Available!',
  noDataDescription: 'We are currently gathering the products. \nPlease Refresh.',
  noProductDataDescription: 'Sorry, no products are available. \nWe Are working on it.',
  goBack: 'GO BACK',
  goBackToPreviousPage: 'Go back to previous page',
}
export type ErrorText = keyof typeof ErrorTexts

const key = 'errorContent'

/** "error401Title" is "error_401_title" in the CMS. */
const toSnakeCase = (name: string) =>
  name.replace(/[A-Z]/g, letter => `_${letter.toLowerCase()}`).replace(/([a-z])(\d)/g, '$1_$2')

/** Takes over the texts that are given, under either form of their names, and keeps them. */
export async function updateErrorStrings(texts: Record<string, unknown>): Promise<void> {
  for (const name of Object.keys(ErrorTexts) as ErrorText[]) {
    const text = texts[toSnakeCase(name)] || texts[name]
    if (text) ErrorTexts[name] = String(text)
  }
  await writeJsonItem(key, ErrorTexts).catch(() => {})
}

/** Brings back the texts that were kept. */
export async function setStoredStrings(): Promise<void> {
  const stored = await readJsonItem<unknown>(key, null).catch(() => null)
  if (isRecord(stored)) await updateErrorStrings(stored)
}
