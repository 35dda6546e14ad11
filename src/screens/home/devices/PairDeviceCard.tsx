/*
 * Draws the card that leads to pairing a further device. A press logs the event and then opens the
 * pairing stack on its landing screen.
 */
import { colors } from '@qv/mobile-ui'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { Pressable, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { cardStyles } from './cardStyles'

const label = 'pair-new-device-card'
/**
 * Used for both the event and the route, so the log names the screen that is really asked for.
 */
const screen = 'PAIRING_LANDING'

/**
 * The shared card style has a margin on the left only. As the last card in the row, this one adds
 * the same 15 on the right, so that the row does not end flush with its edge.
 */
export function PairDeviceCard({ pairLabel }: { pairLabel: string }) {
  const openRoute = useOpenRoute()
  const open = () => {
    Logger.event(
      'homepage_quickDevices_quickPairNavigate',
      'PairDeviceCard',
      { screen },
      'pairdevicecard-quickpairdevice-btnclicked',
    )
    openRoute('DEVICE_PAIRING_STACK', { screen })
  }
  return (
    <Pressable
      accessibilityRole="button"
      onPress={open}
      style={[cardStyles.card, { marginRight: 15 }]}
      {...accessibility(label)}
    >
      <View style={{ marginRight: 20 }} {...accessibility(`${label}-image`)}>
        <AddPicture />
      </View>
      <FittingText
        fits
        numberOfLines={2}
        style={cardStyles.name}
        {...accessibility(`${label}-text`)}
      >
        {pairLabel}
      </FittingText>
    </Pressable>
  )
}

/**
 * A circle of radius 14.5 around the centre at 16, with a plus inside. Half of the stroke adds 1,
 * which leaves 0.5 free on each side of the 32 wide box.
 */
const AddPicture = () => (
  <Svg width={32} height={32} viewBox="0 0 32 32" fill="none">
    <Path
      d="M16 1.5a14.5 14.5 0 1 0 0 29 14.5 14.5 0 0 0 0-29ZM16 9v14M9 16h14"
      stroke={colors.primaryBlack}
      strokeWidth={2}
      strokeLinecap="round"
    />
  </Svg>
)
