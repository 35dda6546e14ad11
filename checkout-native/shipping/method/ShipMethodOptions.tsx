/*
 * Draws the offered methods as a group of radio buttons. It keeps no choice of its own: a press
 * goes out through onChange, and the mark moves when the caller passes a new value.
 */
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { RadioMark } from '../../look/RadioMark'
import { themes, typography } from '../../look/theme'
import { isPickUpLocationShipMethod } from '../../services/order/shipMethods'
import type { ShipMethod } from '../../services/profiles/pickupPoints'
import { PickupLocations, type PointChoice } from '../pickup/PickupLocations'

type Props = {
  shippingOptions: ShipMethod[]
  value?: ShipMethod | null
  onChange: (method: ShipMethod) => void
  /** Where it is fetched, if that is the way */
  point: PointChoice
  /** Read out */
  title?: string
}

/** The ways in which an order can be sent; under a pick-up method are the points for it. */
export const ShipMethodOptions = ({ shippingOptions, value, onChange, point, title }: Props) => (
  <View role="radiogroup" aria-label={title}>
    {shippingOptions.map(method => {
      // Compared by code and not by object, so the mark survives a list that was loaded anew.
      // Without a value no option is marked.
      const isChosen = method.code === value?.code
      // The points stand beside the pressable and not in it, so a touch on them does not press the
      // method as well. They are taken down when another method is chosen.
      return (
        <View key={method.code}>
          <Pressable
            accessibilityRole="radio"
            aria-checked={isChosen}
            onPress={() => onChange(method)}
            style={styles.option}
            {...accessibility(`ship-method-${method.code}`)}
          >
            <RadioMark selected={isChosen} />
            <Text style={[typography.h4, styles.text]}>{method.description}</Text>
          </Pressable>
          {isChosen && isPickUpLocationShipMethod(method) && <PickupLocations {...point} />}
        </View>
      )
    })}
  </View>
)

/**
 * The text takes the rest of the row, so a long description wraps beside the mark, and the row
 * grows from its least height.
 */
const styles = StyleSheet.create({
  option: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  text: { flex: 1, color: themes.colors.eerieBlack },
})
