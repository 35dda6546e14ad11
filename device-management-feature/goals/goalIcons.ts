/*
 * Makes four icons for the goal screens, each from a single string of path data in which every "M"
 * starts a new stroke.
 */
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

/**
 * The strokes "h.01" at the end are almost without length and need round line ends to be seen as
 * dots.
 */
export const CalendarIcon = vectorIcon({
  line: 'M6.25 5h11.5a2.5 2.5 0 0 1 2.5 2.5v10.25a2.5 2.5 0 0 1-2.5 2.5H6.25a2.5 2.5 0 0 1-2.5-2.5V7.5A2.5 2.5 0 0 1 6.25 5ZM3.75 10h16.5M8 3v4M16 3v4M8 14h.01M12 14h.01M16 14h.01M8 17h.01M12 17h.01',
})
export const StopwatchIcon = vectorIcon({
  line: 'M4.5 13.25a7.5 7.5 0 1 1 15 0 7.5 7.5 0 1 1-15 0ZM12 9v4.25l2.75 2M9.75 2.75h4.5M12 2.75v3M18.25 5.5l1.25 1.25',
})
/** A list of steps */
export const RoutineIcon = vectorIcon({
  line: 'M4 6.25a1.5 1.5 0 1 1 3 0 1.5 1.5 0 1 1-3 0ZM4 12a1.5 1.5 0 1 1 3 0 1.5 1.5 0 1 1-3 0ZM4 17.75a1.5 1.5 0 1 1 3 0 1.5 1.5 0 1 1-3 0ZM10.5 6.25H20M10.5 12H20M10.5 17.75H20',
})
export const GoalIcon = vectorIcon({
  line: 'M12.5 4.02A9 9 0 1 0 19.98 11.5M12 8.5a4.5 4.5 0 1 0 3.5 3.5M11 13 17 7M17 7V4l2.5-2.25V4.5h2.75L20 7Z',
})
