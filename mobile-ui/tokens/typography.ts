/*
 * Holds the app's type as plain data: the faces, tables of sizes, ready styles from `h1` to
 * `xsmallBold`, and the scale in `textStyles`. The ready styles are put together from `fontSize`
 * and two fragments for face and weight, while `textStyles` takes just the faces from above and
 * writes out its own numbers. Each constant is read while the module loads, so it has to stand
 * above those that use it.
 */
import type { TextStyle } from 'react-native'

/** The faces by the names under which the app registers them. */
export const fontFamily = {
  black: 'Inter-Black',
  bold: 'Inter-Bold',
  extraBold: 'Inter-ExtraBold',
  extraLight: 'Inter-ExtraLight',
  light: 'Inter-Light',
  medium: 'Inter-Medium',
  regular: 'Inter-Regular',
  semiBold: 'Inter-SemiBold',
  thin: 'Inter-Thin',
  secondaryBold: 'Lora-Bold',
  secondarySemiBold: 'Lora-SemiBold',
  secondaryMedium: 'Lora-Medium',
  secondaryRegular: 'Lora-Regular',
} as const

/** The older table, read by the dropdown and the calendar. Some keys name other faces here. */
export const fonts = {
  families: {
    primaryBold: 'Inter-Bold',
    secondaryBold: 'Inter-Bold',
    primary: 'Inter-Regular',
    secondary: 'Inter-Regular',
    tertiary: 'Inter-Regular',
    extraBold: 'Inter-Black',
    semiBold: 'Inter-SemiBold',
    medium: 'Inter-Medium',
  },
  fontSize: {
    xxs: 5,
    xs: 10,
    sm: 12,
    md: 14,
    lg: 16,
    xl: 17,
    '2xl': 20,
    '3xl': 21,
    '4xl': 24,
    '5xl': 27,
    '6xl': 32,
    '7xl': 64,
  },
} as const

/**
 * A change here reaches the styles from `h1` to `xsmallBold`, but neither `fonts.fontSize` nor
 * `textStyles`. With `paragraph` at 15, for instance, `paragraph` and `paragraphBold` would grow,
 * and `bodyMedium` would stay at 14.
 */
export const fontSize = {
  h1: 56,
  h2: 40,
  h3: 28,
  h4: 20,
  h5: 16,
  paragraph: 14,
  small: 12,
  xs: 10,
} as const

/**
 * The steps are uneven: 3, 6 and then 2.
 */
export const radius = { s: 5, m: 8, l: 14, xl: 16 } as const

/**
 * Face and weight stay together in one fragment, so that a style cannot take over one without the
 * other. It has no size or line height, and can thus be spread over a finished style.
 */
const bold = { fontFamily: fontFamily.bold, fontWeight: '700' } as const
const medium = { fontFamily: fontFamily.medium, fontWeight: '500' } as const

/**
 * It names no face, unlike the styles below; a text that uses it gets its family from another
 * style or the platform's default.
 */
export const h1 = { fontSize: fontSize.h1, lineHeight: 90, fontWeight: '700' } as const
/**
 * Without a line height, the height of a line follows from the font itself; the same goes for
 * `h4`.
 */
export const h2 = { ...bold, fontSize: fontSize.h2 } as const
/**
 * A size of 28 on a line of 45 leaves 17 between lines, so no extra margin is needed to set them
 * apart.
 */
export const h3 = { ...bold, fontSize: fontSize.h3, lineHeight: 45 } as const
export const h4 = { ...bold, fontSize: fontSize.h4 } as const
/**
 * The line is twice the size, 32 for 16, so a heading of one line already brings its own space.
 */
export const h5 = { ...bold, fontSize: fontSize.h5, lineHeight: 32 } as const
export const paragraph = { ...medium, fontSize: fontSize.paragraph, lineHeight: 22 } as const
/**
 * The order counts: `bold` comes last and replaces the face and weight from `medium`, while size
 * 14 and line height 22 remain. The other way round, the result would be the plain `paragraph`.
 */
export const paragraphBold = { ...paragraph, ...bold } as const
/**
 * The line height is that of `paragraph`, so a line keeps its height of 22 when a text changes
 * between the two.
 */
export const small = { ...medium, fontSize: fontSize.small, lineHeight: 22 } as const
export const smallBold = { ...small, ...bold } as const
/**
 * Its size comes from the key `xs`, the one place here where the names of style and size differ.
 */
export const xsmall = { ...medium, fontSize: fontSize.xs, lineHeight: 16 } as const
/**
 * This ends up as Inter-Bold with weight 700, size 10 and line height 16; a change to `xsmall`
 * carries over, except for face and weight.
 */
export const xsmallBold = { ...xsmall, ...bold } as const

/** The current type scale. */
export const textStyles = {
  displayLarge_H1: {
    fontSize: 42,
    lineHeight: 48,
    letterSpacing: 0,
    fontFamily: fontFamily.secondaryRegular,
  },
  displayMedium_H2: {
    fontSize: 36,
    lineHeight: 42,
    letterSpacing: 0,
    fontFamily: fontFamily.secondaryRegular,
  },
  displaySmall_H3: {
    fontSize: 32,
    lineHeight: 38,
    letterSpacing: 0,
    fontFamily: fontFamily.secondaryRegular,
  },
  headlineLarge_H4: {
    fontSize: 26,
    lineHeight: 34,
    letterSpacing: 0,
    fontFamily: fontFamily.secondaryRegular,
  },
  headlineMedium_H5: {
    fontSize: 22,
    lineHeight: 28,
    letterSpacing: 0,
    fontFamily: fontFamily.secondaryBold,
  },
  headlineSmall_H6: {
    fontSize: 18,
    lineHeight: 24,
    letterSpacing: 0,
    fontFamily: fontFamily.secondarySemiBold,
  },
  headlineSmall_H7: {
    fontSize: 15,
    lineHeight: 21,
    letterSpacing: 0,
    fontFamily: fontFamily.secondaryRegular,
    fontWeight: '500',
  },
  titleLarge: {
    fontSize: 22,
    lineHeight: 28,
    letterSpacing: 0.44,
    fontFamily: fontFamily.bold,
    textTransform: 'uppercase',
  },
  titleMedium: {
    fontSize: 16,
    lineHeight: 20,
    letterSpacing: 0.64,
    fontFamily: fontFamily.bold,
    textTransform: 'uppercase',
  },
  titleSmall: {
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 0.48,
    fontFamily: fontFamily.bold,
    textTransform: 'uppercase',
  },
  labelLarge: { fontSize: 20, lineHeight: 26, letterSpacing: 0, fontFamily: fontFamily.semiBold },
  labelMedium: { fontSize: 16, lineHeight: 22, letterSpacing: 0, fontFamily: fontFamily.semiBold },
  labelSmall: {
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0.14,
    fontFamily: fontFamily.semiBold,
  },
  bodyXLarge: { fontSize: 18, lineHeight: 22, letterSpacing: 0, fontFamily: fontFamily.regular },
  bodyLarge: { fontSize: 16, lineHeight: 22, letterSpacing: 0, fontFamily: fontFamily.regular },
  bodyMedium: { fontSize: 14, lineHeight: 20, letterSpacing: 0, fontFamily: fontFamily.regular },
  bodySmall: { fontSize: 12, lineHeight: 16, letterSpacing: 0.12, fontFamily: fontFamily.regular },
  bodyXSmall: { fontSize: 10, lineHeight: 12, letterSpacing: 0.2, fontFamily: fontFamily.regular },
  bodyXLargeBold: {
    fontSize: 18,
    lineHeight: 22,
    letterSpacing: 0,
    fontFamily: fontFamily.semiBold,
  },
  bodyLargeBold: {
    fontSize: 16,
    lineHeight: 22,
    letterSpacing: 0,
    fontFamily: fontFamily.semiBold,
  },
  bodyMediumBold: {
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0,
    fontFamily: fontFamily.semiBold,
  },
  bodySmallBold: {
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 0.12,
    fontFamily: fontFamily.semiBold,
  },
  bodyXSmallBold: {
    fontSize: 10,
    lineHeight: 12,
    letterSpacing: 0.2,
    fontFamily: fontFamily.semiBold,
  },
  /** Titles over a whole page, in the plain face */
  pageTitle: { fontSize: 26, lineHeight: 32, letterSpacing: 0, fontFamily: fontFamily.regular },
  pageTitleBold: {
    fontSize: 26,
    lineHeight: 32,
    letterSpacing: 0,
    fontFamily: fontFamily.semiBold,
  },
  /** Small capitals over or beside something */
  overline: {
    fontSize: 10,
    lineHeight: 14,
    letterSpacing: 0.4,
    fontFamily: fontFamily.bold,
    textTransform: 'uppercase',
  },
  /** What a button says, where it is no `QVButton` */
  button: {
    fontSize: 14,
    lineHeight: 18,
    letterSpacing: 0.5,
    fontFamily: fontFamily.bold,
    textTransform: 'uppercase',
    textAlign: 'center',
  },
  /** What people type; a line height would move it within its field */
  input: { fontSize: 16, fontFamily: fontFamily.regular },
} as const satisfies Record<string, TextStyle>
