import { colors } from '@qv/mobile-ui'

type Look = { text: string; button: string; label: string }

const onDark: Look = { text: colors.white, button: colors.white, label: colors.black }
const onLight: Look = { text: colors.black, button: colors.black, label: colors.white }

/** The colours of what stands on a picture. A theme that nobody knows counts as light. */
export const lookOf = (theme: string | null | undefined): Look =>
  theme === 'dark' ? onDark : onLight

/** From the texts to the picture's free side. */
export const shadeOf = (theme: string | null | undefined) =>
  theme === 'light'
    ? (['rgba(255, 255, 255, 0.7)', 'rgba(255, 255, 255, 0.0)'] as const)
    : (['rgba(0, 0, 0, 0.7)', 'rgba(0, 0, 0, 0.0)'] as const)
