import { small } from '@qv/mobile-ui/tokens/typography'
import { RwmGattClientService } from '@qv/qde-engine'
import { Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'

/** What happens to the device outside the app. */
export function HandControls({ id, isBody }: { id: string; isBody: boolean }) {
  const device = bench.devices.list().find(it => it.id === id)
  if (!device) return null
  const common = [
    ['Press its button', () => device.press()],
    ['Hold its button', device.hold],
    ['Onto the charger', device.dock],
    ['Off the charger', device.undock],
    ['Carry away', device.leave],
    ['Bring back', device.comeBack],
    ['Offer firmware', () => device.firmware({ available: true })],
    ['Break its firmware', device.recovery],
  ] as const
  const own = isBody
    ? ([
        ['Off the skin', device.lift],
        ['Onto the skin', device.touch],
        ['Comfort alert', () => device.report('comfortAlert')],
        ['Serum runs low', () => device.serum('lowSerum')],
      ] as const)
    : ([
        ['Press too hard', () => device.report('pressureAlert')],
        ['Move too fast', () => device.report('movementAlert')],
        ['Take the head off', () => device.head('')],
        ['Accent head on', () => device.head('1101')],
      ] as const)
  return (
    <>
      <Text style={[small, benchStyles.muted]}>In the hand</Text>
      <View style={benchStyles.row}>
        {[...common, ...own].map(([label, run]) => (
          <BenchButton key={label} label={label} run={run} quiet />
        ))}
        <BenchButton
          label="Forget"
          run={() => RwmGattClientService.getInstance().disconnect(id)}
          quiet
        />
      </View>
    </>
  )
}
