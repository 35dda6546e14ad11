/*
 * Offers the states that a simulated device of the given line can report, and sends the pressed
 * one through `hand.report`.
 */
import type { StateName } from '@qv/platform/deviceEngine/run'
import { ChoiceRow } from './ChoiceRow'
import type { ControlsProps } from './DeviceControls'
import { readableName } from './readableName'

/**
 * Used for the row's label and for the report, so the two cannot drift apart.
 */
const seconds = 5

/**
 * Each line has its own states; the order here is the order of the buttons.
 */
const states: Record<'facial' | 'body', StateName[]> = {
  facial: [
    'pressureAlert',
    'movementAlert',
    'noPressure',
    'noMovement',
    'noMovementAndNoPressure',
    'batteryTooLow',
    'unknownError',
  ],
  body: ['comfortAlert', 'movementAlert', 'batteryTooLow', 'error'],
}

/** What the device says while it runs something. */
export const ReportControls = ({ device, hand, onError }: ControlsProps) => (
  <ChoiceRow
    label={`For ${seconds} s`}
    choices={states[device.line].map(state => ({
      label: readableName(state),
      run: () => hand.report(state, seconds),
    }))}
    onError={onError}
  />
)
