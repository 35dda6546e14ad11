/*
 * Finds the glyph's component in `iconMap` and draws it at 18 points by default, where the
 * component itself would take 24.
 */
import { type IconName, iconMap } from './iconMap'
import type { VectorIconProps } from './vectorIcon'

/** A glyph by its name. */
export function Icon({ iconName, size = 18, ...rest }: VectorIconProps & { iconName: IconName }) {
  const Drawing = iconMap[iconName]
  return <Drawing size={size} {...rest} />
}
