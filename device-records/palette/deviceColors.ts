/*
 * Holds the colour palettes of the devices and picks one by type, subtype and country.
 * getDeviceColors hands its arguments to paletteOf, which answers with a key, and looks that key
 * up in DevicesColors. Callers then read colours by their role and need not know which palette
 * they got. Unless a country is passed, it is read from the app's localization, so the same device
 * can have other colours elsewhere.
 */
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'

/** What a preset of a facial device can be told by, three in a row in the picker. */
export const treatmentColors = [
  '#00B5E2',
  '#7123D9',
  '#00A22D',
  '#F16449',
  '#FA5AD7',
  '#F4B822',
  '#FF0000',
  '#BDFC57',
  '#C53F8B',
] as const

/**
 * The last two of the eight digits are the opacity: 80 is about half, A0 about 63 percent.
 */
export const SHADING_DARKEN = '#00000080'
export const SHADING_LIGHTEN = '#FFFFFFA0'

/**
 * The roles that a palette has to fill. A new one must be added to all three palettes, or they no
 * longer compile. The list of line colours is readonly because the palettes are declared "as
 * const", and a mutable array type would refuse theirs.
 */
export type DeviceColors = {
  background: string
  primaryA: string
  primaryB: string
  secondaryA: string
  secondaryB: string
  secondaryC: string
  gradientLight: string
  gradientDark: string
  progress: string
  distractor: string
  /** Marks the days and logs with use */
  usageHighlight: string
  bodyOutline: string
  controlsBackground: string
  otherBackground: string
  uAIndicator: string
  vanticInsightsBackground: string
  vanticInsightsText: string
  graphBackground: string
  /** Along the line */
  uAGraphLine: readonly string[]
  uAGraphDot: string
  uAGraphFill: string
  voltageGraphLine: string
  voltageGraphFill: string
  accelerometerX: string
  accelerometerY: string
  accelerometerZ: string
  vanticControlsBackground: string
}

/**
 * Shared by two palettes, so a change here shows in the graphs of both.
 */
const paleFill = addAlpha('#CBCBCB', 0.2)

/**
 * "as const" keeps the exact keys, which paletteOf uses as its return type, while "satisfies"
 * checks the roles without widening those keys to string. The number of line colours differs, one
 * in the first palette and six in the others, so whatever draws the line has to cope with both.
 */
export const DevicesColors = {
  GLISANE_COLORS: {
    background: colors.primaryGray,
    primaryA: colors.glisanePrimaryA,
    primaryB: colors.glisanePrimaryB,
    secondaryA: colors.glisaneSecondaryA,
    secondaryB: colors.glisaneSecondaryGray,
    secondaryC: colors.glisaneSecondaryC,
    gradientLight: colors.primaryGray,
    gradientDark: colors.primaryGray,
    progress: colors.progressBlue,
    distractor: colors.glisanePrimaryB,
    usageHighlight: colors.glisanePrimaryB,
    bodyOutline: colors.glisanePrimaryB,
    controlsBackground: colors.neutral30,
    otherBackground: colors.neutral30,
    uAIndicator: colors.neutral30,
    vanticInsightsBackground: colors.primaryGray,
    vanticInsightsText: colors.primaryWhite,
    graphBackground: colors.neutral20,
    uAGraphLine: [colors.primaryBlack],
    uAGraphDot: colors.primaryBlack,
    uAGraphFill: colors.neutral30,
    voltageGraphLine: colors.primaryBlack,
    voltageGraphFill: colors.neutral30,
    accelerometerX: colors.neutral50,
    accelerometerY: colors.neutral60,
    accelerometerZ: colors.neutral70,
    vanticControlsBackground: colors.neutral40,
  },
  CORVESSA_COLORS: {
    background: colors.lightBlueBackground,
    primaryA: colors.corvessaPrimaryA,
    primaryB: colors.corvessaPrimaryB,
    secondaryA: colors.corvessaSecondaryA,
    secondaryB: colors.corvessaSecondaryB,
    secondaryC: colors.corvessaSecondaryC,
    gradientLight: colors.corvessaGradientLight,
    gradientDark: colors.corvessaGradientDark,
    progress: colors.progressBlue,
    distractor: colors.corvessaPrimaryA,
    usageHighlight: colors.corvessaSecondaryA,
    bodyOutline: '#4D6995',
    controlsBackground: '#DCE2EA',
    otherBackground: colors.secondaryA10,
    uAIndicator: colors.infoMain,
    vanticInsightsBackground: colors.neutral30,
    vanticInsightsText: colors.primaryBlack,
    graphBackground: colors.neutral20,
    uAGraphLine: ['#1CFFC9', '#16EFD4', '#10DEE0', '#0CD3E8', '#07C4F2', '#02B5FD'],
    uAGraphDot: '#00C2FF',
    uAGraphFill: paleFill,
    voltageGraphLine: colors.neutral60,
    voltageGraphFill: colors.neutral40,
    accelerometerX: '#01D2FF',
    accelerometerY: '#FFD08B',
    accelerometerZ: '#01FFC2',
    vanticControlsBackground: colors.corvessaSecondaryB,
  },
  TANDREL_COLORS: {
    background: colors.lightPurpleBackground,
    primaryA: colors.tandrelPrimaryA,
    primaryB: colors.tandrelPrimaryB,
    secondaryA: colors.tandrelSecondaryA,
    secondaryB: colors.tandrelSecondaryB,
    secondaryC: colors.tandrelSecondaryC,
    gradientLight: colors.tandrelGradientLight,
    gradientDark: colors.tandrelGradientDark,
    progress: colors.newPurple,
    distractor: colors.tandrelPrimaryA,
    usageHighlight: colors.tandrelPrimaryB,
    bodyOutline: '#9188BF',
    controlsBackground: colors.tandrelSecondaryC,
    otherBackground: colors.secondaryA10,
    uAIndicator: colors.secondaryE90,
    vanticInsightsBackground: colors.neutral30,
    vanticInsightsText: colors.primaryBlack,
    graphBackground: colors.neutral20,
    uAGraphLine: ['#FF1CA4', '#D219B4', '#9615CA', '#5911DF', '#2E0DEF', '#000AFF'],
    uAGraphDot: '#8000FF',
    uAGraphFill: paleFill,
    voltageGraphLine: colors.neutral60,
    voltageGraphFill: colors.neutral40,
    accelerometerX: '#4A4BD6',
    accelerometerY: '#F79E4D',
    accelerometerZ: '#F043BA',
    // The other body device's: this one has no colour of its own here.
    vanticControlsBackground: colors.corvessaSecondaryB,
  },
} as const satisfies Record<string, DeviceColors>

/** Which palette a device has in a country, the current one unless another is given. */
function paletteOf(
  type: DeviceType | undefined,
  subType: DeviceSubType | undefined,
  country = getLocalization(LocalizationFormat.JUST_COUNTRY),
): keyof typeof DevicesColors {
  // An undefined type ends here too, so there is a palette even before a device is known. Subtype
  // and country then make no difference.
  if (type !== DeviceType.Corvessa) return 'GLISANE_COLORS'
  // In TH a Tandrel gets the Corvessa palette. Capitals are made first, so "th" counts as well:
  // Tandrel with "th" gives CORVESSA_COLORS, with "de" TANDREL_COLORS.
  const isTandrel = subType === DeviceSubType.Tandrel && country.toUpperCase() !== 'TH'
  return isTandrel ? 'TANDREL_COLORS' : 'CORVESSA_COLORS'
}

/**
 * The parameters are taken from paletteOf, so a change there reaches callers without an edit here.
 * The result is the shared palette itself, not a copy. A country left out is looked up at each
 * call, so colours kept from an earlier call do not follow a change of country.
 */
export const getDeviceColors = (...device: Parameters<typeof paletteOf>): DeviceColors =>
  DevicesColors[paletteOf(...device)]
