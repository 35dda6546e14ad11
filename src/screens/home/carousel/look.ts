import { colors } from '@qv/mobile-ui'

export type Look = { text: string; button: string; label: string }

const onDark: Look = { text: colors.white, button: colors.white, label: colors.primaryBlack }
const onLight: Look = {
  text: colors.primaryBlack,
  button: colors.primaryBlack,
  label: colors.white,
}

/** The colours of what stands on a picture. A theme that nobody knows counts as light. */
export const lookOf = (theme: string | undefined): Look => (theme === 'dark' ? onDark : onLight)

/** From the texts to the picture's free side. */
export const shadeOf = (theme: string | undefined) =>
  theme === 'light'
    ? (['rgba(255, 255, 255, 0.7)', 'rgba(255, 255, 255, 0.0)'] as const)
    : (['rgba(0, 0, 0, 0.7)', 'rgba(0, 0, 0, 0.0)'] as const)
