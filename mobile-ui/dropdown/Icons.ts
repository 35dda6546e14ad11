import { ChevronDownIcon } from '../icons/arrowIcons'
import { MultiplyIcon } from '../icons/markIcons'
import { vectorIcon } from '../icons/vectorIcon'

const circle = 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Z'

/** The pictures of the dropdown and the calendar, by their older names. */
export const Icons = {
  chevUp: vectorIcon({ line: 'M5 15l7-7 7 7' }),
  chevDown: ChevronDownIcon,
  close: MultiplyIcon,
  circleChevRight: vectorIcon({ line: `${circle}M10.5 8l4 4-4 4` }),
  circleChevLeft: vectorIcon({ line: `${circle}M13.5 8l-4 4 4 4` }),
}
