/** The colours of the product list and its cards, by what is drawn in them. */
export const LightTheme = {
  colors: {
    primaryText: '#252525',
    primary: '#252525',
    icon: '#FFFFFF',
    inputBackground: '#FFFFFF',
    newBackGround: '#F5F5F5',
    background: '#FFFFFF',
    brandLabel: '#5f5f5f',
    lightRed: '#F56767',
    error: '#C81D1D',
    selectedVaraint: '#f5f5f5',
    selectedProduct: '#DDF2DD',
    productsLabel: '#000000',
    primaryBlack: '#252525',
    white: '#FFFFFF',
    greyTwo: '#E0E0E0',
    lightGrey: '#8C8C8C',
  },
} as const

/**
 * Takes its names from the light theme but widens the values to string, since `as const` would
 * otherwise allow the light colours alone.
 */
export type FeedColors = Record<keyof typeof LightTheme.colors, string>

/**
 * The type demands the same names as in the light theme, so a colour added to one must be added to
 * both. `primaryBlack` stays dark here because it is written on `selectedProduct`, which is pale
 * in both themes.
 */
export const DarkTheme: { colors: FeedColors } = {
  colors: {
    primaryText: '#F5F5F5',
    primary: '#F5F5F5',
    icon: '#252525',
    inputBackground: '#252525',
    newBackGround: '#121212',
    background: '#121212',
    brandLabel: '#8c8c8c',
    lightRed: '#FC9492',
    error: '#E93E3E',
    selectedVaraint: '#444444',
    selectedProduct: '#D4EED4',
    productsLabel: '#f5f5f5',
    primaryBlack: '#252525',
    white: '#F5F5F5',
    greyTwo: '#E0E0E0',
    lightGrey: '#8C8C8C',
  },
}

/**
 * Leaving the theme out means light.
 */
export const feedColors = (isLightTheme = true): FeedColors =>
  (isLightTheme ? LightTheme : DarkTheme).colors
