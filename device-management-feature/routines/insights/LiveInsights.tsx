import type { Device } from '@qv/device-records/devices/Device'
import { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import {
  EMPTY_VANTIC_DATA,
  SerumMeterState,
  useVanticStateStore,
} from '@qv/qde-engine/stores/vanticStore'
import { useLiveDevice } from '../../devices/state/useLiveDevice'
import { useLiveSession } from '../../devices/state/useLiveSession'
import { useDeviceColors } from '../../look/useDeviceColors'
import { VanticInsightsView } from './VanticInsightsView'

type Props = {
  device: Device
  /** The session works without serum. */
  isDry?: boolean
}

/** What a device measures right now. Only this part of a page is drawn again with each report. */
export function LiveInsights({ device, isDry = false }: Props) {
  const id = useLiveDevice(device, 'id') ?? ''
  const live = useVanticStateStore(s => s.vanticDataMap.get(id)) ?? EMPTY_VANTIC_DATA
  return (
    <VanticInsightsView
      isTandrel={useLiveDevice(device, 'subType') === DeviceSubType.Tandrel}
      deviceColors={useDeviceColors(device)}
      ccEventCount={useLiveSession(device, 'ccEventCount') ?? 0}
      liveRenderData={live}
      serumMeterState={isDry ? SerumMeterState.Disabled : live.serumMeterState}
    />
  )
}
