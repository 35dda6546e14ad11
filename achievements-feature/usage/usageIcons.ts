import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

export const FullArrowUpIcon = vectorIcon({ line: 'M12 20V4M5.5 10.5 12 4l6.5 6.5' })
export const FullArrowDownIcon = vectorIcon({ line: 'M12 4v16M5.5 13.5 12 20l6.5-6.5' })

/** For a routine, which the app leads through */
export const RoutineIcon = vectorIcon({
  line: 'M8 3.5h8a1.5 1.5 0 0 1 1.5 1.5v14a1.5 1.5 0 0 1-1.5 1.5H8A1.5 1.5 0 0 1 6.5 19V5A1.5 1.5 0 0 1 8 3.5ZM10.75 17.75h2.5',
})
/** A stopwatch, for a session without one */
export const SessionIcon = vectorIcon({
  line: 'M12 20.5a7.5 7.5 0 1 0 0-15 7.5 7.5 0 0 0 0 15ZM12 9v4l2.5 1.5M10 2.5h4',
})
