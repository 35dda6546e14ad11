/*
 * Adds the heart, play, pause, drag and info glyphs to three passed on from `objectIcons`, so that
 * users of this set need one import.
 */
import { vectorIcon } from './vectorIcon'

export {
  EditSolidIcon,
  HeartFilledIcon,
  Trash2Icon,
} from './objectIcons'

/**
 * The path equals that of `HeartFilledIcon`; change both, or the heart shifts when it is filled.
 */
export const HeartIcon = vectorIcon({
  line: 'M10.9 19.75l-6.6-6.6A5.45 5.45 0 0 1 12 5.45a5.45 5.45 0 0 1 7.7 7.7l-6.6 6.6a1.55 1.55 0 0 1-2.2 0Z',
})
export const PlayIcon = vectorIcon({
  solid: 'M7 4.9a1 1 0 0 1 1.53-.85l11.2 7.1a1 1 0 0 1 0 1.7l-11.2 7.1A1 1 0 0 1 7 19.1Z',
})
export const PauseIcon = vectorIcon({ solid: 'M6 4.5h4v15H6Zm8 0h4v15h-4Z' })
/** The handle of a row that can be dragged */
export const RearrangeIcon = vectorIcon({ line: 'M4 8H20M4 12H20M4 16H20' })
export const InfoIcon = vectorIcon({
  line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Zm9-1.25v5.5M12 7.6v.01',
})
