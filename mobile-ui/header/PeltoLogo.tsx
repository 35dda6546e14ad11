/*
 * Picks one of six drawings from a logo name and the current country, and draws it at the given or
 * at its own size.
 */
import { getConfigurations } from '@qv/services/configuration/configurationStore'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { useState } from 'react'
import {
  PeltoLogoIcon,
  PeltoLogoIconRegistered,
  PeltoLogoPowered,
  PeltoLogoPoweredRegistered,
  PeltoLogoPoweredWhite,
  PeltoLogoPoweredWhiteRegistered,
} from '../artwork/logos'

export const PeltoLogoName = {
  PELTO_LOGO_ICON: 'PELTO_LOGO_ICON',
  PELTO_LOGO_POWERED: 'PELTO_LOGO_POWERED',
  /** White, for dark grounds */
  PELTO_LOGO_POWERED_SOLID: 'PELTO_LOGO_POWERED_SOLID',
} as const
export type PeltoLogoName = (typeof PeltoLogoName)[keyof typeof PeltoLogoName]

/**
 * Each name needs a twin ending in `_REGISTERED`, because the component builds that key:
 * `PELTO_LOGO_ICON` in a listed market becomes `PELTO_LOGO_ICON_REGISTERED`.
 */
const logos = {
  PELTO_LOGO_ICON: PeltoLogoIcon,
  PELTO_LOGO_ICON_REGISTERED: PeltoLogoIconRegistered,
  PELTO_LOGO_POWERED: PeltoLogoPowered,
  PELTO_LOGO_POWERED_REGISTERED: PeltoLogoPoweredRegistered,
  PELTO_LOGO_POWERED_SOLID: PeltoLogoPoweredWhite,
  PELTO_LOGO_POWERED_SOLID_REGISTERED: PeltoLogoPoweredWhiteRegistered,
}

type Props = { name: PeltoLogoName; width?: number; height?: number }

/** The app's logo, with the registered mark in the markets that the configuration lists. */
export function PeltoLogo({ name, width, height }: Props) {
  // Read once, on mounting: a later change of the configuration does not reach a logo already on
  // screen.
  const [{ registeredMarkets }] = useState(getConfigurations)
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  // Without a list this is undefined, which gives the plain logo.
  const registered = registeredMarkets?.includes(country)
  const Drawing = logos[registered ? (`${name}_REGISTERED` as const) : name]
  // Both measures or neither: a width alone, or a 0, leaves the drawing at its own size.
  return <Drawing {...(width && height ? { width, height } : undefined)} />
}
