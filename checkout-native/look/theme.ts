/*
 * Holds the colours, font names and shared layouts of the checkout. Sizes and the face of the
 * headings come from the kit, while the families in `fonts` are names that depend on the system.
 * Other styles read colours through `themes`, so a changed value here shows wherever its name is
 * used.
 */
import { fontFamily, fonts as kitFonts } from '@qv/mobile-ui/tokens/typography'
import { phone } from '@qv/platform/phone'
import { StyleSheet } from 'react-native'

/**
 * Read once as the module loads; the font names below are fixed from then on.
 */
const isIos = phone.platform === 'ios'
/**
 * Three of the families are this same face, so a change here alters them all.
 */
const regular = isIos ? 'Proxima Nova Alt Rg Regular' : 'Proxima-Nova-Regular'

/** The faces of the checkout's brand, as each system names them; the app does not bring them along. */
export const fonts = {
  families: {
    primaryBold: isIos ? 'Proxima Nova Alt Rg Bold' : 'Proxima-Nova-Alt-Bold',
    secondaryBold: isIos ? 'ProximaNovaA-Bold' : 'Proxima-Nova-Alt-Bold',
    primary: regular,
    secondary: regular,
    tertiary: regular,
    extraBold: isIos ? 'ProximaNovaA-Black' : 'Proxima-Nova-Alt-Black',
    primaryBold2: isIos ? 'Caveat Bold' : 'Caveat-Bold',
    medium: isIos ? 'Caveat Medium' : 'Caveat-Medium',
    tertiary2: isIos ? 'Caveat Regular' : 'Caveat-Regular',
    semiBold: isIos ? 'Caveat SemiBold' : 'Caveat-SemiBold',
  },
} as const

/** `grey` and `gray` are two colours, and so are `lightGrey` and `lightGray`. */
const colors = {
  black: '#000000',
  eerieBlack: '#252525',
  white: '#FFFFFF',
  whiteSmoke: '#F1F1F1',
  lightGrey: '#C4C4C4',
  lightGray: '#E5E5E5',
  gray: '#EBEBEB',
  primaryVarient: '#272525',
  lightPrimary: '#63666A',
  darkPrimary: '#4F4D4D',
  secondary: '#F6F7F7',
  darkSecondary: '#F6F6F6',
  primary: '#7123D9',
  primaryPressed: '#AB57FF',
  primaryBorder: '#BBBCBC',
  secondaryBorder: '#D6D6D6',
  shadowColor: '#C9CECE',
  success: '#4BB541',
  danger: '#F03838',
  brightBlue: '#007AFF',
  uiskeleton: '#DBDBDB',
  skyBlue: '#ABE4F2',
  lightBlue: '#0DA7CB',
  lightAquamarine: '#D9F4FB',
  grey: '#989898',
  borderColor: '#C2C2C2',
  lightBlack: '#252525',
  checked: '#272525',
  unchecked: '#F56767',
  lightGreen: '#9CE29C',
  error: '#b2140a',
  active: '#C0C3C5',
  zicron: '#ECEDED',
  aquamarine: '#94D6E9',
  silver: '#B2B2B2',
} as const

/**
 * The sizes are the kit's own object, not a copy of its values.
 */
export const themes = { fontSize: kitFonts.fontSize, colors } as const

/**
 * `container` pushes its first and last child to the ends of the screen, which keeps a bar at the
 * bottom. `bottomBar` has a padding of 20 on all sides; BottomBar takes the horizontal one away
 * because its button has margins of 20 already. Links in HtmlText get their look from `href`.
 */
export const layout = StyleSheet.create({
  container: {
    flex: 1,
    justifyContent: 'space-between',
    backgroundColor: colors.whiteSmoke,
    // Only a border with a width shows it: that of a section which is complete.
    borderColor: colors.success,
  },
  sectionRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginVertical: 10,
    padding: 15,
    backgroundColor: colors.white,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  bottomBar: { padding: 20, backgroundColor: colors.white },
  p: { backgroundColor: 'transparent' },
  href: { color: colors.lightBlue, textDecorationLine: 'underline' },
  horizontalLine: { height: 1, backgroundColor: colors.lightGrey },
  input: { height: 40, color: colors.black },
  checkbox: { height: 40, marginVertical: 10 },
  dropdown: { height: 40, marginVertical: 10 },
  error: { color: colors.error },
})

/**
 * Takes only names of sizes that the kit has, so a misspelt one fails to compile.
 */
const heading = (size: keyof typeof themes.fontSize) => ({
  fontFamily: fontFamily.bold,
  fontSize: themes.fontSize[size],
})

/**
 * Each level is one step of the kit's scale smaller, from "2xl" down to "sm"; all are bold.
 */
export const typography = StyleSheet.create({
  h1: heading('2xl'),
  h2: heading('xl'),
  h3: heading('lg'),
  h4: heading('md'),
  h5: heading('sm'),
})
