import { colors } from '@qv/mobile-ui/tokens/colors'

/** White on the camera's picture: the shadow lets it be read on a bright one too. */
export const onPicture = {
  color: colors.white,
  textShadowColor: 'rgba(0, 0, 0, 0.75)',
  textShadowRadius: 6,
}
