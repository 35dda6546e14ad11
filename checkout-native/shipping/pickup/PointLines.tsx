import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text } from 'react-native'
import { themes } from '../../look/theme'
import type { PickupPoint } from '../../services/profiles/pickupPoints'

/** What people need to know of a point before they choose it */
export const PointLines = ({ point }: { point: PickupPoint }) => (
  <>
    <Text style={[styles.line, styles.name]}>{point.name}</Text>
    {[point.street, point.city, point.carrier, ...(point.openingHours ?? [])]
      .filter(Boolean)
      .map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two lines may say the same
        <Text key={index} style={styles.line}>
          {line}
        </Text>
      ))}
  </>
)

const styles = StyleSheet.create({
  line: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
  name: { fontFamily: fontFamily.bold },
})
