import { formatVisibleDate } from '@qv/services/localization/formatDate'

type Texts = {
  /** With "$1" for the date */
  last_connected_string?: string
  unknown_string?: string
}

/** When a device was last connected, in seconds since 1970, as its owner reads it. */
export const lastConnectedText = (texts: Texts, lastConnected: number | undefined) =>
  (texts.last_connected_string ?? '').replace('$1', () =>
    lastConnected ? formatVisibleDate(lastConnected * 1000) : (texts.unknown_string ?? ''),
  )
