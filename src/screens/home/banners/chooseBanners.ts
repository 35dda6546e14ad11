/*
 * Names the known kinds of banner and leaves out those that do not fit a person. Each pair on the
 * same thing puts exactly one slug on the list of the unfit, and whatever is not on it passes in
 * its old order.
 */
import { type DeviceType, DeviceType as lines } from '@qv/qde-engine/protocol/enumerations'

/** What a banner speaks of. */
export const BannerCardType = {
  GLISANE_NO_CONNECTED_DEVICE: 'glisane_no_connected_device',
  GLISANE_CONNECTED_DEVICE: 'glisane_connected_device',
  CORVESSA_NO_CONNECTED_DEVICE: 'corvessa_no_connected_device',
  CORVESSA_CONNECTED_DEVICE: 'corvessa_connected_device',
  SKIN_CONSULTATION: 'skin_consultation_banner',
  SELFIE_TIMELINE_NO_SELFIE: 'no_selfie_timeline_banner',
  SELFIE_TIMELINE_WITH_SELFIE: 'selfie_timeline_banner',
} as const
export type BannerCardType = (typeof BannerCardType)[keyof typeof BannerCardType]

type Owned = { devices: { deviceType: DeviceType }[]; selfieCount: number }

/** Of two banners on the same thing, the one that fits the person. Others always stay. */
export function chooseBanners<Banner extends { slug?: string }>(
  banners: Banner[],
  { devices, selfieCount }: Owned,
): Banner[] {
  const owns = (line: DeviceType) => devices.some(({ deviceType }) => deviceType === line)
  const kind = BannerCardType
  // The slugs speak of connected devices, but what counts is whether the line is among the devices
  // given. With one Glisane and no selfies, the unfit are 'glisane_no_connected_device',
  // 'corvessa_connected_device' and 'selfie_timeline_banner'.
  const unfit: string[] = [
    owns(lines.Glisane) ? kind.GLISANE_NO_CONNECTED_DEVICE : kind.GLISANE_CONNECTED_DEVICE,
    owns(lines.Corvessa) ? kind.CORVESSA_NO_CONNECTED_DEVICE : kind.CORVESSA_CONNECTED_DEVICE,
    selfieCount > 0 ? kind.SELFIE_TIMELINE_NO_SELFIE : kind.SELFIE_TIMELINE_WITH_SELFIE,
  ]
  return banners.filter(({ slug }) => !slug || !unfit.includes(slug))
}
