import { computeTextColor } from '@qv/device-records/palette/color'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'

type Props = {
  slotNumber: number
  showSlotNumber: boolean
  /** A number sign and six hex digits */
  color: string
  /** Its diameter */
  size: number
  dropShadowColor?: string
}

/** A slot of a facial device, in the colour in which the device shows it. */
export const TreatmentSlotIndicator = ({
  slotNumber,
  showSlotNumber,
  color,
  size,
  dropShadowColor = 'transparent',
}: Props) => (
  <View
    style={[
      styles.circle,
      {
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: color,
        boxShadow: [
          {
            offsetX: 0,
            offsetY: size / 20,
            blurRadius: size / 10,
            color: dropShadowColor,
          },
        ],
      },
    ]}
  >
    {showSlotNumber && (
      <Text style={[styles.number, { color: computeTextColor(color, true) }]}>{slotNumber}</Text>
    )}
  </View>
)

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  number: textStyles.bodyMediumBold,
})
