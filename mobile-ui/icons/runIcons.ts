/*
 * Builds glyphs for sound, skipping, help, warnings and lists, each a stroked path that follows
 * `strokeWidth`.
 */
import { vectorIcon } from './vectorIcon'

/**
 * Shared by both sound icons, so the speaker stays still when one replaces the other. What is
 * appended begins with a capital `M`, which makes it independent of where this path ends.
 */
const speaker = 'M3.5 9.5v5H7l4.5 4v-13L7 9.5Z'

export const SoundOnIcon = vectorIcon({
  line: `${speaker}M14.5 9.5a4 4 0 0 1 0 5M17 6.5a8 8 0 0 1 0 11`,
})
export const SoundOffIcon = vectorIcon({ line: `${speaker}M15 9.5l5 5M20 9.5l-5 5` })
export const SkipIcon = vectorIcon({ line: 'M5 6l7 6-7 6ZM12 6l7 6-7 6ZM20.5 6v12' })
export const QuestionIcon = vectorIcon({
  line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Zm6.6-2.2a2.5 2.5 0 1 1 3.5 2.3c-.8.35-1.1.9-1.1 1.7M12 16.6v.01',
})
/** A curve, as the live data draw it */
export const InsightsIcon = vectorIcon({ line: 'M2.5 13h3.5l2.5-7 4 13 3-9 1.5 3h4.5' })
/**
 * The `v.01` at the end is the dot of the exclamation mark, drawn by the round line caps.
 */
export const WarningIcon = vectorIcon({
  line: 'M10.7 4.25a1.5 1.5 0 0 1 2.6 0l7.9 13.75a1.5 1.5 0 0 1-1.3 2.25H4.1a1.5 1.5 0 0 1-1.3-2.25ZM12 9.25v4.5M12 16.9v.01',
})
export const ChecklistIcon = vectorIcon({
  line: 'M3.5 6l1.5 1.5L7.5 5M3.5 12l1.5 1.5L7.5 11M3.5 18l1.5 1.5L7.5 17M11 6.25h9.5M11 12.25h9.5M11 18.25h9.5',
})
