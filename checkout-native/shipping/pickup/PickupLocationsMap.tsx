/*
 * Draws the points that have coordinates as numbered pins, with a card for the one that is open. A
 * marker's id is its place in the filtered array plus one, and the state holds the id of the open
 * pin, which leads back to its point. Pressing the card hands that point to the caller.
 */
import { MapView, type MapViewProps } from '@qv/platform/map'
import { accessibility } from '@qv/services/accessibility'
import { useMemo, useState } from 'react'
import { Dimensions, Pressable, StyleSheet, View } from 'react-native'
import { themes } from '../../look/theme'
import type { PickupPoint } from '../../services/profiles/pickupPoints'
import { isLocated, regionOf } from './mapRegion'
import { PointLines } from './PointLines'

type Props = Pick<MapViewProps, 'style'> & {
  pickupLocations: PickupPoint[]
  onSelect: (point: PickupPoint) => void
}

/** The points that a map can show. A pin opens the card of its point, and that chooses it. */
export function PickupLocationsMap({ pickupLocations, onSelect, ...map }: Props) {
  const points = useMemo(() => pickupLocations.filter(isLocated), [pickupLocations])
  const [openId, setOpenId] = useState<string>()
  // From no points at all, regionOf would work out infinite numbers. The return has to stay below
  // the hooks, which React needs in the same order in each render.
  if (points.length === 0) return null
  const markers = points.map((point, index) => ({
    id: String(index + 1),
    label: String(index + 1),
    name: `${index + 1}: ${point.name ?? ''}`,
    latitude: point.latitude,
    longitude: point.longitude,
  }))
  // Takes back the one that was added to the ids: pin 2 opens points[1]. With no pin open the
  // index is NaN, which finds nothing, so there is no card.
  const open = points[Number(openId) - 1]
  return (
    <View {...accessibility('pickup-map')}>
      <MapView
        initialRegion={regionOf(points)}
        markers={markers}
        openId={openId}
        onPressMarker={setOpenId}
        callout={
          open && (
            <Pressable
              accessibilityRole="button"
              onPress={() => onSelect(open)}
              style={styles.callout}
              {...accessibility('pickup-map-callout')}
            >
              <PointLines point={open} />
            </Pressable>
          )
        }
        {...map}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  callout: {
    // On the narrowest phones the map has no more room.
    width: Math.min(300, Dimensions.get('window').width - 60),
    padding: 12,
    borderRadius: 4,
    backgroundColor: themes.colors.white,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
  },
})
