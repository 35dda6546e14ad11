/*
 * Sorts the help topics into categories and gives each a title, an icon and a unique name. Topics
 * that depend on the device are built by calling them with a line; the rest are shared constants.
 * ofLine makes five categories for a line, and the exported list joins these for the keys of lines
 * and adds one for recovery.
 */
import type { Localized } from '../../../cms/fields.ts'
import { type PictureName, picture } from '../../../pictures/index.ts'
import { words } from '../../shared/words.ts'
import {
  allowOnAndroid,
  allowOnIPhone,
  connectionBreaks,
  noConnection,
  notFound,
  pairAgain,
  recover,
  someoneElses,
} from './connection.ts'
import {
  changeHead,
  charge,
  clean,
  firstRoutine,
  firstTreatment,
  safety,
  sounds,
  updateFirmware,
  whatLightsMean,
  whichHead,
} from './everyDay.ts'
import { type Line, lines, type topic } from './topic.ts'

type Category = {
  title: Localized
  icon: PictureName
  topics: ReturnType<typeof topic>[]
}

/** The app asks for a category by the end of its name; all begin with "device_management". */
const category = (name: string, { title, icon, topics }: Category) => ({
  title,
  iconConnection: picture(icon),
  unique_name: `device_management_${name}`,
  topics,
})

/**
 * Each line needs an entry here, since ofLine looks its main category up by line.
 */
const everyDay = {
  glisane: [
    charge('glisane'),
    firstTreatment,
    changeHead,
    whichHead,
    whatLightsMean('glisane'),
    clean('glisane'),
    updateFirmware('glisane'),
    noConnection('glisane'),
    pairAgain('glisane'),
    safety('glisane'),
  ],
  corvessa: [
    charge('corvessa'),
    firstRoutine,
    whatLightsMean('corvessa'),
    sounds,
    clean('corvessa'),
    updateFirmware('corvessa'),
    noConnection('corvessa'),
    pairAgain('corvessa'),
    safety('corvessa'),
  ],
}

const ofLine = (line: Line) => {
  // Without as const the icon would widen to string and no longer fit PictureName.
  const look = {
    title: words[line],
    icon: line === 'glisane' ? 'help-icon-face' : 'help-icon-body',
  } as const
  // For 'corvessa' the second name becomes device_management_corvessa_pairing; changing a suffix
  // changes the name the app asks by.
  return [
    category(line, { ...look, topics: everyDay[line] }),
    category(`${line}_pairing`, {
      ...look,
      topics: [notFound(line), charge(line), someoneElses],
    }),
    category(`${line}_pairing_android`, { ...look, topics: [allowOnAndroid] }),
    category(`${line}_pairing_ios`, { ...look, topics: [allowOnIPhone] }),
    category(`${line}_ble_connection`, {
      ...look,
      topics: [noConnection(line), connectionBreaks(line), pairAgain(line)],
    }),
  ]
}

export const all_help_center_category = [
  ...Object.keys(lines).flatMap(line => ofLine(line as Line)),
  category('glisane_ble_connection_flex', {
    title: words.glisane,
    icon: 'help-icon-face',
    topics: [recover],
  }),
]
