/** The colours of search, categories and filters, by role: in the dark theme `black` is white. */
export const LightTheme = {
  colors: {
    background: '#FFFFFF',
    neutraln30: '#EDEDED',
    neutraln31: '#63666A',
    neutraln40: '#252525',
    primary: '#252525',
    inputBackground: '#FFFFFF',
    primaryText: '#252525',
    secondaryText: '#5F5F5F',
    neutralGrey: '#5F5F5F',
    greyAccordian: '#F5F5F5',
    lightGrey02: '#252525',
    primaryBlack: '#252525',
    prodNameColor: '#5F5F5F',
    accordion: '#F5F5F5',
    boldText: '#8C8C8C',
    placeholder: '#252525',
    greyTwo: '#E0E0E0',
    white: '#FFFFFF',
    accordionBack: '#f6f6f7',
    brandLabel: '#5f5f5f',
    black: '#000000',
    white01: '#ffffff',
    grey02: '#F8F8F8',
    grey03: '#DBDBDB',
    grey04: '#f5f5f5',
    grey05: '#ffffff',
    black01: '#000000',
  },
} as const

/** Two colours are the light theme's alone. */
type SharedColor = Exclude<keyof typeof LightTheme.colors, 'neutraln31' | 'black01'>

/**
 * Without the two light-only names, which would be an error here. `black` and `white01` change
 * places between the themes, so one stays readable on the other, whereas `white` stays pale and
 * `primaryBlack` stays dark in both. Choose by role and look up both values before using a name in
 * a new place.
 */
export const DarkTheme: { colors: Record<SharedColor, string> } = {
  colors: {
    background: '#121212',
    neutraln30: '#EDEDED',
    neutraln40: '#E0E0E0',
    primary: '#F5F5F5',
    inputBackground: '#252525',
    primaryText: '#F5F5F5',
    secondaryText: '#8C8C8C',
    neutralGrey: '#F5F5F5',
    greyAccordian: '#252525',
    lightGrey02: '#8C8C8C',
    primaryBlack: '#252525',
    prodNameColor: '#5F5F5F',
    accordion: '#252525',
    boldText: '#F5F5F5',
    placeholder: '#B2B2B2',
    greyTwo: '#E0E0E0',
    white: '#F5F5F5',
    accordionBack: '#252525',
    brandLabel: '#8c8c8c',
    black: '#ffffff',
    white01: '#000000',
    grey02: '#252525',
    grey03: '#252525',
    grey04: '#121212',
    grey05: '#252525',
  },
}

/**
 * The return type offers the shared names alone, even when the light theme is returned, so a
 * colour that the dark theme lacks cannot be read by mistake. No argument means light: `grey03` is
 * then '#DBDBDB', and '#252525' for false.
 */
export const searchColors = (isLightTheme = true): Record<SharedColor, string> =>
  (isLightTheme ? LightTheme : DarkTheme).colors
