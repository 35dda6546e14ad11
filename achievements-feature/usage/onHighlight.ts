import { colors } from '@qv/mobile-ui/tokens/colors'

/** White on a device's highlight, which is pale: the shadow lets it be read. */
export const onHighlight = {
  color: colors.primaryWhite,
  textShadowColor: colors.primaryBlack,
  textShadowRadius: 3,
}
