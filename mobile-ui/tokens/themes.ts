import { DefaultTheme } from '@react-navigation/native'
import { Appearance } from 'react-native'

const scheme = {
  text: '#000',
  background: '#fff',
  card: '#fff',
  tint: '#000000',
  tabIconDefault: '#ccc',
  tabIconSelected: '#000000',
  border: DefaultTheme.colors.border,
  appColor: '#9DEDD0',
}

/** Colours by the system's colour scheme. The app looks the same in both. */
export const Colors = { light: scheme, dark: scheme }

export const SorrinDefaultTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, primary: '#000000', secondary: '#6e11f1' },
}
export const SorrinDarkTheme = SorrinDefaultTheme

// biome-ignore lint/complexity/noStaticOnlyClass: callers know it as a class with static members
export class SorrinCurrentTheme {
  static colors = SorrinDefaultTheme.colors

  static updateColorScheme() {
    SorrinCurrentTheme.colors =
      Appearance.getColorScheme() === 'dark' ? SorrinDarkTheme.colors : SorrinDefaultTheme.colors
  }
}
SorrinCurrentTheme.updateColorScheme()
