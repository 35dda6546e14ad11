import { colors } from '@qv/mobile-ui/tokens/colors'

/** White on the camera's picture: the narrow shadow lets it be read on a bright one too. */
export const onPicture = {
  color: colors.white,
  textShadowColor: colors.black,
  textShadowRadius: 3,
}

/** The same for small words, whose lines are too thin for a shadow */
export const onPlate = {
  color: colors.white,
  paddingHorizontal: 4,
  borderRadius: 4,
  // Without it, iPhones leave a text's corners square.
  overflow: 'hidden',
  backgroundColor: 'rgba(0, 0, 0, 0.7)',
} as const
