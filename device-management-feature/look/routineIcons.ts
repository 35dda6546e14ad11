/*
 * Builds three line icons, each from a single path string.
 */
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

export const ClockIcon = vectorIcon({
  line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Zm9-5.25V12l3.5 2.25',
})
/** Controls that can be moved */
export const SlidersIcon = vectorIcon({
  line: 'M3.5 7H11M16 7h4.5M11 7a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0ZM3.5 17H7M12 17h8.5M7 17a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0Z',
})
/**
 * Four closed squares with sides of 6, from 4 to 10 and from 14 to 20.
 */
export const GridIcon = vectorIcon({
  line: 'M4 4h6v6H4ZM14 4h6v6H14ZM4 14h6v6H4ZM14 14h6v6H14Z',
})
