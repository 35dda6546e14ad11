/*
 * Arms faults on the simulated device and lists those still waiting. The upper row only sets the
 * kind in local state; the lower row applies that kind to the command pressed. What is waiting is
 * read back from the device, not remembered here.
 */
import { small } from '@qv/mobile-ui/tokens/typography'
import { commandsOf } from '@qv/platform/deviceEngine/commands'
import type { FaultKind } from '@qv/platform/deviceEngine/faults'
import { useState } from 'react'
import { Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'
import { ChoiceRow } from './ChoiceRow'
import type { ControlsProps } from './DeviceControls'
import { readableName } from './readableName'

const kinds: FaultKind[] = ['refused', 'lost', 'silent', 'late']

/** What goes wrong with the next command of a kind, and the next connection. */
export function FaultControls({ device, hand, onError }: ControlsProps) {
  const [kind, setKind] = useState<FaultKind>('refused')
  // Refused connections are a plain count on the device, so they are given the shape of a command
  // fault to share one text. A count of 2 ends in "refused 2 times", a count of 1 in just
  // "refused", and 0 adds no entry.
  const waiting = [
    ...device.faults,
    ...(device.refuses ? [{ command: 'connection', kind: 'refused', times: device.refuses }] : []),
  ].map(it => `${readableName(it.command)}: ${it.kind}${it.times > 1 ? ` ${it.times} times` : ''}`)
  return (
    <>
      <ChoiceRow
        label="Fault"
        choices={kinds.map(it => ({
          label: readableName(it),
          run: () => setKind(it),
          isChosen: it === kind,
        }))}
        onError={onError}
      />
      <ChoiceRow
        label="Next"
        choices={[
          ...commandsOf(device.line).map(command => ({
            label: readableName(command),
            // The kind is the one chosen at the time of the press. The "Connection" choice below
            // ignores it, and passes a new total instead of an increment: with one refusal waiting
            // it hands over 2.
            run: () => hand.fault(command, kind),
          })),
          { label: 'Connection', run: () => hand.refuse(device.refuses + 1) },
        ]}
        onError={onError}
      />
      {waiting.length > 0 && (
        <View style={benchStyles.between}>
          <Text style={[small, benchStyles.fill]}>{waiting.join(' · ')}</Text>
          <BenchButton label="Take back" run={hand.repair} onError={onError} quiet />
        </View>
      )}
    </>
  )
}
