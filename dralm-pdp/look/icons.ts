/*
 * Builds the page's warning and download icons from the path data of their lines.
 */
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

export const WarningIcon = vectorIcon({
  line: 'M12 4 2.75 20h18.5ZM12 10v4.500M12 17.200v.01',
})
export const DownloadIcon = vectorIcon({
  line: 'M12 4v11.500M7.500 11 12 15.500 16.500 11M4.500 19.500h15',
})
