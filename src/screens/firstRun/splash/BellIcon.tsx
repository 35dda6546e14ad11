/*
 * Draws a bell as two strokes: its closed body, the clapper below.
 */
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

export const BellIcon = vectorIcon({
  line: 'M12 3a6 6 0 0 0-6 6v3.5L4.2 16a.7.7 0 0 0 .62 1h14.36a.7.7 0 0 0 .62-1L18 12.5V9a6 6 0 0 0-6-6ZM9.5 17v.5a2.5 2.5 0 0 0 5 0V17',
})
