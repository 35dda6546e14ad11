/*
 * Sets up the simulated device's firmware: whether a newer one is offered, where an update fails
 * and which progress it reports. Each choice sends just its own field through `hand.firmware`, and
 * the marked choice is read back from the device's state.
 */
import { ChoiceRow } from './ChoiceRow'
import type { ControlsProps } from './DeviceControls'

/**
 * The keys are the values given to the device, the texts their labels.
 */
const failures = {
  never: 'Nothing',
  question: 'The search for it',
  writing: 'Writing it',
  check: 'The last check',
} as const

/**
 * Progress as fractions of 1. The second course falls back, from 0.5 to 0.2 and from 0.8 to 0.5,
 * before it reaches 1.
 */
const courses = {
  Even: [0.1, 0.25, 0.4, 0.5, 0.65, 0.8, 0.92, 0.986, 0.992, 1],
  'Repeats old values': [0.2, 0.5, 0.2, 0.5, 0.8, 0.5, 1],
}

/** Newer firmware, and how writing it goes. */
export function FirmwareControls({ device, hand, onError }: ControlsProps) {
  const { available, fails, progress } = device.firmware
  // Object.keys is typed as string[], so the cast brings the exact keys back for `failures[it]`
  // and `fails`.
  const kinds = Object.keys(failures) as (keyof typeof failures)[]
  return (
    <>
      <ChoiceRow
        label="Newer"
        choices={[
          { label: 'None', run: () => hand.firmware({ available: false }), isChosen: !available },
          { label: 'Offered', run: () => hand.firmware({ available: true }), isChosen: available },
        ]}
        onError={onError}
      />
      <ChoiceRow
        label="Fails"
        choices={kinds.map(it => ({
          label: failures[it],
          run: () => hand.firmware({ fails: it }),
          isChosen: it === fails,
        }))}
        onError={onError}
      />
      <ChoiceRow
        label="Progress"
        choices={Object.entries(courses).map(([label, course]) => ({
          label,
          // The marking compares the joined numbers as text, since two arrays with equal content
          // are not equal by ===. This way a copied array still counts as chosen.
          run: () => hand.firmware({ progress: course }),
          isChosen: `${course}` === `${progress}`,
        }))}
        onError={onError}
      />
      <ChoiceRow
        label="Device"
        choices={[{ label: 'Break its firmware', run: hand.recovery, isChosen: device.isDFUMode }]}
        onError={onError}
      />
    </>
  )
}
