/*
 * Builds the style table of the error views. Texts and titles are made once, when the module
 * loads, with fixed colours. Each call of STYLES spreads them into a new object and adds what
 * depends on the theme. Later keys win there, so `primaryNormal` and `secondaryNormal` replace the
 * generated ones, while the other generated texts keep their colour in any theme.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import type { TextStyle, ViewStyle } from 'react-native'
import type { ErrorTheme } from './palettes'

const sizes = { Small: 13, Normal: 14, Medium: 15, Large: 16, VLarge: 20 }

/** The faces have their weight already. */
const faces = { '': fontFamily.regular, SemiBold: fontFamily.medium, Bold: fontFamily.bold }

const tones = { primary: '#252525', secondary: '#FFFFFF' }

/**
 * Two tones, five sizes and three faces give 30 names. The empty face adds nothing to a name, so
 * `primaryLarge` is 16 high in the regular face. Object.fromEntries forgets the names, so the cast
 * below holds only while the loops join the parts in this order.
 */
type TextName = `${keyof typeof tones}${keyof typeof sizes}${keyof typeof faces}`

/** "primaryLargeBold" is dark, 16 high and bold. */
const texts = Object.fromEntries(
  Object.entries(tones).flatMap(([tone, color]) =>
    Object.entries(sizes).flatMap(([size, fontSize]) =>
      Object.entries(faces).map(([face, fontFamily]) => [
        `${tone}${size}${face}`,
        { fontFamily, fontSize, color },
      ]),
    ),
  ),
) as Record<TextName, TextStyle>

/** Titles have the face of the text around them. */
const title = (fontSize: number, lineHeight?: number): TextStyle => ({
  fontSize,
  lineHeight,
  color: tones.primary,
})

const titles = {
  largeTitle: title(14),
  title: title(16),
  titleBold: { ...title(16), fontWeight: 'bold' },
  subTitle: title(15, 20),
  smallText: title(13, 20),
  smallMedium: title(13, 20),
  subTitleDesc: title(15, 20),
} satisfies Record<string, TextStyle>

/**
 * Without `as const` these values would widen to string and no longer fit ViewStyle.
 */
const box = { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' } as const

/**
 * Shared by the primary and secondary titles; the card title does not use it and so is not put in
 * capitals.
 */
const buttonTitle = {
  fontFamily: fontFamily.bold,
  fontSize: 14,
  lineHeight: 16,
  letterSpacing: 0.59,
  textAlign: 'center',
  textTransform: 'uppercase',
} as const

/** The texts and buttons of the error views in light or in dark mode */
export const STYLES = ({ colors }: ErrorTheme) =>
  ({
    ...texts,
    ...titles,
    primaryNormal: { ...texts.primaryNormal, color: colors.primaryText },
    secondaryNormal: { ...texts.secondaryNormal, color: '#5F5F5F' },
    primaryButton: { ...box, height: 44, backgroundColor: colors.primary },
    secondaryButton: {
      ...box,
      height: 44,
      borderWidth: 1,
      borderColor: colors.neutraln40,
      backgroundColor: colors.background,
    },
    cardButton: {
      ...box,
      height: 54,
      width: 200,
      borderWidth: 1,
      borderColor: '#F7F7F7',
      backgroundColor: '#F7F7F7',
    },
    primaryButtonTitle: { ...buttonTitle, color: colors.inputBackground },
    secondaryButtonTitle: { ...buttonTitle, color: colors.primaryText },
    cardButtonTitle: { fontSize: 15, color: '#FFFFFF', textAlign: 'center' },
  }) satisfies Record<string, TextStyle | ViewStyle>
