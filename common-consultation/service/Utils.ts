import { phone } from '@qv/platform/phone'
import { Dimensions, StatusBar } from 'react-native'

type Fields = Record<string, unknown>

const isAndroid = () => phone.platform === 'android'
const arrayToObj = (list: Fields[]): Fields => Object.assign({}, ...list)
const capitalizeFirstLetter = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase()

/** Accented letters too, which \w leaves out */
const words = /[\w\u00c0-\u1fff]+/g

export const Utils = {
  /** Nothing, an empty text or list, or a record without keys */
  isEmpty(value: unknown): boolean {
    if (value === undefined || value === null || value === '') return true
    if (Array.isArray(value)) return value.length === 0
    const isPlain = Object.prototype.toString.call(value) === '[object Object]'
    return isPlain && Object.keys(value).length === 0
  },

  getDeviceDimension() {
    const { width, height } = Dimensions.get('window')
    return { deviceWidth: width, deviceHeight: height }
  },
  isIOS: () => phone.platform === 'ios',
  isAndroid,
  hasNotch: () => isAndroid() && (StatusBar.currentHeight ?? 0) > 24,
  statusBarHeight: () => (isAndroid() ? StatusBar.currentHeight : 24),

  /** One record of all; a later key wins. */
  arrayToObj,
  getArrayToObj(list: Fields[], key: string): unknown {
    const merged = arrayToObj(list)
    return Utils.isEmpty(merged) ? null : merged[key]
  },
  getFirstIndex: <Item>(list: Item[]): Item | undefined => list[0],
  /** Appends to the target in place, and gives its new length. */
  mergeTwoArrays: async <Item>(target: Item[], source: Item[]): Promise<number> =>
    target.push(...source),
  /** Of those with the same value under the key, the last stays. */
  removeDuplicates: <Item extends Fields>(list: Item[], key: keyof Item): Item[] => [
    ...new Map(list.map(item => [item[key], item])).values(),
  ],

  /** "Your Skin goal" becomes "yourSkinGoal". */
  toCamelCase(text: string): string {
    const joined = text.replace(/\s+(\S)/g, (_, next) => next.toUpperCase()).replace(/\s/g, '')
    return joined.charAt(0).toLowerCase() + joined.slice(1)
  },
  capitalizeFirstLetter,
  capitalizeLetter: (text: string) => text.toUpperCase(),
  /** "your SKIN-care" becomes "Your Skin-Care". */
  pascalCaseLetter: <Text extends string | null | undefined>(text: Text) =>
    text?.replace(words, capitalizeFirstLetter),
  /** The first letters of the first word and of the one at `position`, counted from 1 */
  stringToInitials(name = 'Orvanta', position = 2): string {
    const parts = name.split(' ').map(part => part.trim())
    const other = parts[(position < 0 ? 2 : position) - 1]
    return `${parts[0]?.charAt(0) ?? ''}${other?.charAt(0) ?? ''}`.trim()
  },
}
