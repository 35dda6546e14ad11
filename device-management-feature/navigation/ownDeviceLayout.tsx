import type { Device } from '@qv/device-records/devices/Device'
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { type ReactNode, useMemo } from 'react'
import { belongsToAnother } from '../devices/belongsToAnother'
import { useDevicesInstead } from './useDevicesInstead'

type Props = { route: { params?: object }; children: ReactNode }

/**
 * The `screenLayout` of the device area's navigators: no route shows another person's device.
 * Somebody else may have signed in between the press that opens a route and its opening.
 */
export const ownDeviceLayout = ({ route, children }: Props) =>
  boundedScreen({ children: <OwnDevice route={route}>{children}</OwnDevice> })

function OwnDevice({ route, children }: Props) {
  const { device } = (route.params ?? {}) as { device?: Device }
  const serialNumber = device?.serialNumber
  // Checked as the route opens. When the person changes later, the navigator removes the route.
  const isOthers = useMemo(
    () => serialNumber !== undefined && belongsToAnother({ serialNumber }),
    [serialNumber],
  )
  useDevicesInstead(isOthers)
  return isOthers ? null : children
}
