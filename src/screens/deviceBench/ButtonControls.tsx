import { ChoiceRow } from './ChoiceRow'
import type { ControlsProps } from './DeviceControls'

const minutes = [1, 2, 3, 4, 5]

/** The device's own button: what it starts, and how a run is paused and ended with it. */
export function ButtonControls({ device, hand, onError }: ControlsProps) {
  if (device.run) {
    const choices = [
      { label: 'Pause or resume', run: () => hand.press() },
      { label: 'End', run: hand.hold },
    ]
    return <ChoiceRow label="Run" choices={choices} onError={onError} />
  }
  const slots = [...new Set(device.slots.map(it => it.slotNumber))].sort((a, b) => a - b)
  const choices =
    device.line === 'body'
      ? minutes.map(it => ({ label: `${it} min`, run: () => hand.press({ seconds: it * 60 }) }))
      : slots.map(slot => ({ label: `Slot ${slot}`, run: () => hand.press({ slot }) }))
  return <ChoiceRow label="Start" choices={choices} onError={onError} />
}
