import { StyleSheet } from 'react-native'
import { type FontFile, faces, firstFaces } from './faces'
import { latinFaces, latinRange } from './latinFaces'

/**
 * A browser fetches a face when text first asks for it, and shows another until it is there.
 * Each face counts for all weights: styles name a weight beside a face that has it already, and
 * the browser would thicken the letters once more.
 */
const rule = (name: string, file: FontFile, more: string) =>
  `@font-face{font-family:"${name}";src:url("${file}");font-weight:1 1000;font-display:swap;${more}}`

/**
 * Where the whole faces have letters: Latin, Greek, Cyrillic and signs. Without these limits, a
 * browser would fetch them for Japanese or Thai text too, and then draw it in another face.
 */
const wholeRange = 'U+0100-058F,U+0900-097F,U+1AB0-2E7F,U+A640-ABFF,U+FB00-FB06'

/** Of two rules for a character the later counts, so the small file serves where it can. */
const rules = () => [
  ...Object.entries(faces).map(([name, file]) => rule(name, file, `unicode-range:${wholeRange}`)),
  ...Object.entries(latinFaces).map(([name, file]) =>
    rule(name, file, `unicode-range:${latinRange}`),
  ),
]

const weights = {
  Thin: 100,
  ExtraLight: 200,
  Light: 300,
  Regular: 400,
  Medium: 500,
  SemiBold: 600,
  Bold: 700,
  ExtraBold: 800,
  Black: 900,
}

/** React Native's types leave out that a browser's `StyleSheet` tells the classes of styles. */
const classesOf = StyleSheet as unknown as (styles: object[]) => [classes: string]

/**
 * The browser draws letters that a face lacks, such as Japanese ones, in one of its own, and goes by
 * the weight alone. Styles name only the face, so that each face has its weight here: as a class where
 * the style was made with `StyleSheet.create`, else within the element.
 */
function weightRules() {
  const styles = StyleSheet.create(
    Object.fromEntries(Object.keys(faces).map(name => [name, { fontFamily: name }])),
  )
  return Object.entries(styles).map(([name, style]) => {
    const weight = weights[name.split('-')[1] as keyof typeof weights]
    const [classes] = classesOf([style])
    return `.${classes},[style*="font-family: ${name};"]{font-weight:${weight}}`
  })
}

let loading: Promise<void> | undefined

async function load() {
  const style = document.createElement('style')
  style.textContent = [...rules(), ...weightRules()].join('')
  document.head.append(style)
  try {
    await Promise.all(firstFaces.map(name => document.fonts.load(`1em "${name}"`)))
  } catch (error) {
    console.warn('The first fonts could not be loaded', error)
  }
}

/** Makes the app's faces known; resolves when those of the first page are there, or have failed. */
export const loadFonts = () => {
  loading ??= load()
  return loading
}
