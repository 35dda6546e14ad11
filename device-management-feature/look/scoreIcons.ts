/*
 * Builds a calendar icon from one line path, whose six h.01 strokes mark the days.
 */
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

export const CalendarIcon = vectorIcon({
  line: 'M4 8a2.5 2.5 0 0 1 2.5-2.5h11A2.5 2.5 0 0 1 20 8v9.5a2.5 2.5 0 0 1-2.5 2.5h-11A2.5 2.5 0 0 1 4 17.5ZM4 10.25H20M8 3.5v4M16 3.5v4M8 13.75h.01M12 13.75h.01M16 13.75h.01M8 16.75h.01M12 16.75h.01',
})
