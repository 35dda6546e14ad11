/*
 * Draws the offered points as a column of entries to press, each with its number, its distance if
 * there is one, and its lines from PointLines. It keeps no state: a press hands the point itself
 * to onSelect, and the caller decides what follows.
 */
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { layout, themes } from '../../look/theme'
import type { PickupPoint } from '../../services/profiles/pickupPoints'
import { PointLines } from './PointLines'

/**
 * The order of the array is kept and gives the numbers, so index 0 shows as 1 and is found as
 * pickup-point-1. A distance of 0 is still shown, as only undefined leaves it out, and the
 * no-break space keeps it on one line with its unit.
 */
type Props = { pickupLocations: PickupPoint[]; onSelect: (point: PickupPoint) => void }

/** Points where an order can be fetched, with their numbers and how far away they are */
export const PickupLocationsList = ({ pickupLocations, onSelect }: Props) => (
  <View {...accessibility('pickup-list')}>
    {pickupLocations.map((point, index) => (
      <View key={point.id ?? index}>
        {index > 0 && <View style={layout.horizontalLine} />}
        <Pressable
          accessibilityRole="button"
          onPress={() => onSelect(point)}
          style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
          {...accessibility(`pickup-point-${index + 1}`)}
        >
          <View style={styles.head}>
            <View style={styles.badge}>
              <Text style={styles.number}>{index + 1}</Text>
            </View>
            {point.distance !== undefined && (
              <Text style={styles.distance}>{`${point.distance}\u00a0${point.unit ?? ''}`}</Text>
            )}
          </View>
          <PointLines point={point} />
        </Pressable>
      </View>
    ))}
  </View>
)

const blue = '#008ab0'

/**
 * The badge has a minimum width, not a fixed one, so that it can grow with longer numbers.
 */
const styles = StyleSheet.create({
  entry: { paddingVertical: 12 },
  pressed: { opacity: 0.4 },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 6 },
  badge: {
    minWidth: 24,
    height: 24,
    marginRight: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: blue,
  },
  number: { fontFamily: fontFamily.bold, fontSize: 13, color: themes.colors.white },
  distance: { fontFamily: fontFamily.bold, fontSize: themes.fontSize.md, color: blue },
})
