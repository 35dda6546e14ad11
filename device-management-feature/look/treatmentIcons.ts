/*
 * Gathers seven icons in one place: three are passed on from the shared object icons, and four are
 * built here from line or solid paths.
 */
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'

export {
  EditSolidIcon,
  HeartFilledIcon,
  Trash2Icon,
} from '@qv/mobile-ui/icons/objectIcons'

export const HeartIcon = vectorIcon({
  line: 'M12 20.25 4.3 12.6a5 5 0 0 1 7.05-7.1l.65.65.65-.65a5 5 0 0 1 7.05 7.1Z',
})
export const PlayIcon = vectorIcon({
  solid: 'M7 4.9a1 1 0 0 1 1.53-.85l11.2 7.1a1 1 0 0 1 0 1.7l-11.2 7.1A1 1 0 0 1 7 19.1Z',
})
/**
 * Two solid bars, each 4 wide and 15 high, with a gap of 4.
 */
export const PauseIcon = vectorIcon({ solid: 'M6 4.5h4v15H6Zm8 0h4v15h-4Z' })
/** The handle of a row that can be dragged */
export const RearrangeIcon = vectorIcon({ line: 'M4 8H20M4 12H20M4 16H20' })
