/*
 * Turns a charge in percent into one of four battery pictures. `batteryBars` finds the number of
 * bars by the bounds that go with the device's `odmCode`, and that number is the place of the
 * picture in the list.
 */
import { partQuery, usePartContent } from '@qv/device-records/partContent'
import { OdmCode } from '@qv/qde-engine/protocol/enumerations'
import { from, picture } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet } from 'react-native'

const BATTERY_PICTURES = partQuery('fetchAllBatteryIndictorComponent', {
  battery: from('all_battery_indicator_component', {
    battery_zero_bar_iconConnection: picture,
    battery_one_bar_iconConnection: picture,
    battery_two_bar_iconConnection: picture,
    battery_three_bar_iconConnection: picture,
  }),
})

/** The highest levels, in percent, that show no bar, one and two */
const bounds: Partial<Record<OdmCode, number[]>> = { [OdmCode.Rosti]: [20, 40, 60] }
const otherBounds = [9, 29, 59]

/**
 * Counts the bounds that the charge is strictly above, so a bound itself still shows the lower
 * number. At 60 percent Rosti has two bars (above 20 and 40), any other code three (above 9, 29
 * and 59).
 */
export const batteryBars = (percentage: number, odmCode: OdmCode) =>
  (bounds[odmCode] ?? otherBounds).filter(bound => percentage > bound).length

type Props = { batteryPercentage: number; odmCode: OdmCode }

/** A battery of no to three bars, as large as the box around it. */
export function BatteryIndicator({ batteryPercentage, odmCode }: Props) {
  const { fields } = usePartContent(BATTERY_PICTURES, 'BatteryIndicator')
  // In order of bars, 0 to 3, as their number is the index.
  const pictures = [
    fields.battery_zero_bar_iconConnection,
    fields.battery_one_bar_iconConnection,
    fields.battery_two_bar_iconConnection,
    fields.battery_three_bar_iconConnection,
  ]
  return (
    <Image
      accessible
      accessibilityLabel={`${batteryPercentage} %`}
      source={pictureSource(pictures[batteryBars(batteryPercentage, odmCode)])}
      contentFit="contain"
      style={styles.picture}
    />
  )
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } })
