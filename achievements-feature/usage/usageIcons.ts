import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

export const FullArrowUpIcon = vectorIcon({ line: 'M12 20V4M5.5 10.5 12 4l6.5 6.5' })
export const FullArrowDownIcon = vectorIcon({ line: 'M12 4v16M5.5 13.5 12 20l6.5-6.5' })

const phone =
  'M8 3.5h8a1.5 1.5 0 0 1 1.5 1.5v14a1.5 1.5 0 0 1-1.5 1.5H8A1.5 1.5 0 0 1 6.5 19V5A1.5 1.5 0 0 1 8 3.5ZM10.75 17.75h2.5'

/** For use of a device with the app, and without it */
export const OnlineIcon = vectorIcon({ line: phone })
export const OfflineIcon = vectorIcon({ line: `${phone}M3.5 3.5l17 17` })
