import { ErrorDarkTheme, ErrorLightTheme } from '@qv/dralm-error/look/palettes'

/** The colours of the page, by what is drawn in them: those of its error views, and a few more */
export const LightTheme = {
  colors: {
    ...ErrorLightTheme.colors,
    accordionTop: '#E0E0E0',
    brandLabel: '#5f5f5f',
    outofstockLabel: '#E93E3E',
    valueBack: '#E0E0E0',
  },
}

export type PageTheme = typeof LightTheme

export const DarkTheme: PageTheme = {
  colors: {
    ...ErrorDarkTheme.colors,
    brandLabel: '#8c8c8c',
    outofstockLabel: '#C81D1D',
    valueBack: '#5F5F5F',
  },
}
