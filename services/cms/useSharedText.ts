import { useSnapshot } from 'valtio'
import { commonStringsState } from './commonStrings'

/** A shared text in the current language, or the given one where its editors have written none. */
export const useSharedText = (key: string, fallback: string) =>
  useSnapshot(commonStringsState).commonStrings[key] || fallback
