/*
 * Shows a row of page names and, below it, the chosen page of controls for one simulated device.
 * The device's state comes from a hook and the means to act on it from the global `bench`; both
 * are found by the same id and handed to the page together. Pages report failures through onError,
 * which fills the one error line shared by the page and the row of names.
 */
import { small } from '@qv/mobile-ui/tokens/typography'
import type { Device } from '@qv/platform/deviceEngine/device'
import { type ComponentType, useState } from 'react'
import { Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { ButtonControls } from './ButtonControls'
import { benchStyles } from './benchStyles'
import { DeviceMemory } from './DeviceMemory'
import { FaultControls } from './FaultControls'
import { FirmwareControls } from './FirmwareControls'
import { HandControls } from './HandControls'
import { ReportControls } from './ReportControls'
import { useSimulatedDevice } from './useSimulatedDevice'

/**
 * The contract for each page: read from `device`, act through `hand`, and report a message, or
 * undefined for none, through `onError`.
 */
export type ControlsProps = {
  device: Device
  /** What `bench` can do with it. */
  hand: ReturnType<typeof bench.devices.find>
  onError: (message: string | undefined) => void
}

/**
 * The keys serve as button labels, as values of the page state and as the order of the row.
 * Renaming 'Hand' means changing the initial state below as well, or nothing is drawn.
 */
const pages: Record<string, ComponentType<ControlsProps>> = {
  Hand: HandControls,
  Button: ButtonControls,
  Reports: ReportControls,
  Faults: FaultControls,
  Firmware: FirmwareControls,
  Memory: DeviceMemory,
}

/** What somebody can do with the device outside the app, page by page. */
export function DeviceControls({ id }: { id: string }) {
  const device = useSimulatedDevice(id)
  const [page, setPage] = useState('Hand')
  const [error, setError] = useState<string>()
  const hand = bench.devices.list().find(it => it.id === id)
  const Page = pages[page]
  // A connection may have no simulated device behind its id, and then the controls stay away. This
  // return has to come after the hooks, which must run in the same order at each render.
  if (!device || !hand || !Page) return null
  return (
    <View style={benchStyles.controls}>
      <View style={benchStyles.row}>
        {Object.keys(pages).map(name => (
          <BenchButton
            key={name}
            label={name}
            selected={name === page}
            run={() => setPage(name)}
            onError={setError}
            quiet
          />
        ))}
      </View>
      <Page device={device} hand={hand} onError={setError} />
      {error !== undefined && <Text style={[small, benchStyles.error]}>{error}</Text>}
    </View>
  )
}
