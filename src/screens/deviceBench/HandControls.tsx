/*
 * Lets a hand place, dock, charge and touch the simulated device. Each press calls a method of
 * `hand`, and the marks come from the device's own fields, so a change made elsewhere shows here
 * too. The last rows depend on the line: a facial device gets a choice of heads, any other gets
 * skin and serum.
 */
import { ChoiceRow } from './ChoiceRow'
import type { ControlsProps } from './DeviceControls'

/**
 * Preset levels in percent. A battery somewhere between them, such as 57, marks none.
 */
const levels = [100, 30, 4, 0]
/**
 * Labels with the head ids that go to the device. The same id is compared with `device.head` for
 * the mark.
 */
const heads = { None: '', Normal: '0102', Accent: '1101' }

/** Where the device is, and what is on it. */
export function HandControls({ device, hand, onError }: ControlsProps) {
  const { inReach, dockedAt, battery, head, run } = device
  // Compared with undefined, so that a dockedAt of 0 still counts as docked.
  const isDocked = dockedAt !== undefined
  // Has three outcomes: true on the skin, false off it, and undefined when no session runs. That
  // is why "Off it" tests for false exactly: without a session neither choice is marked.
  const touches = run?.kind === 'session' ? run.contact : undefined
  return (
    <>
      <ChoiceRow
        label="Place"
        choices={[
          { label: 'Near', run: hand.comeBack, isChosen: inReach },
          { label: 'Out of reach', run: hand.leave, isChosen: !inReach },
        ]}
        onError={onError}
      />
      <ChoiceRow
        label="Charger"
        choices={[
          { label: 'Off', run: hand.undock, isChosen: !isDocked },
          { label: 'On', run: hand.dock, isChosen: isDocked },
        ]}
        onError={onError}
      />
      <ChoiceRow
        label="Battery"
        choices={levels.map(level => ({
          label: `${level} %`,
          // The device's battery may hold fractions, hence the rounding in the mark below: 29.6
          // marks "30 %".
          run: () => hand.battery(level),
          isChosen: Math.round(battery) === level,
        }))}
        onError={onError}
      />
      {device.line === 'facial' ? (
        <ChoiceRow
          label="Head"
          choices={Object.entries(heads).map(([label, id]) => ({
            label,
            run: () => hand.head(id),
            isChosen: head === id,
          }))}
          onError={onError}
        />
      ) : (
        <>
          <ChoiceRow
            label="Skin"
            choices={[
              { label: 'On it', run: hand.touch, isChosen: touches },
              { label: 'Off it', run: hand.lift, isChosen: touches === false },
            ]}
            onError={onError}
          />
          <ChoiceRow
            label="Serum"
            choices={[
              { label: 'Enough', run: () => hand.serum('steady') },
              { label: 'Runs low', run: () => hand.serum('lowSerum') },
              { label: 'None at first', run: () => hand.serum('baselineFailed') },
            ]}
            onError={onError}
          />
        </>
      )}
    </>
  )
}
