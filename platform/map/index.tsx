import { type ReactNode, useState } from 'react'
import { Pressable, StyleSheet, Text, View, type ViewProps } from 'react-native'

export type MapRegion = {
  latitude: number
  longitude: number
  /** How much of each is in view, in degrees */
  latitudeDelta: number
  longitudeDelta: number
}

type MapMarker = {
  id: string
  latitude: number
  longitude: number
  /** On the pin */
  label: string
  /** Read out */
  name: string
}

export type MapViewProps = ViewProps & {
  initialRegion: MapRegion
  markers: MapMarker[]
  /** The marker whose card is open */
  openId?: string
  /** The card of that marker */
  callout?: ReactNode
  onPressMarker: (id: string) => void
}

const pin = { size: 34, tip: 8 }
const colors = { pin: '#008ab0', land: '#E9EFEA', road: '#FFFFFF' }
const gap = 10
const roads = ['20%', '40%', '60%', '80%'] as const

/** The least that is in view, in degrees: one place alone has no extent. */
const least = 0.005

/** The width of a degree of longitude at this latitude, where 1 is a degree of latitude */
const narrowing = (latitude: number) => Math.cos((latitude * Math.PI) / 180)

/**
 * Shows where places lie to each other, north above. The streets need the account of a map service,
 * whose view takes the place of this one.
 */
export function MapView({
  initialRegion,
  markers,
  openId,
  callout,
  onPressMarker,
  style,
  ...rest
}: MapViewProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const { latitude, longitude } = initialRegion
  const share = narrowing(latitude)
  const scale = Math.min(
    width / Math.max(initialRegion.longitudeDelta * share, least),
    height / Math.max(initialRegion.latitudeDelta, least),
  )
  const heightOf = (marker: MapMarker) => height / 2 - (marker.latitude - latitude) * scale
  const open = markers.find(({ id }) => id === openId)
  return (
    <View
      onLayout={event => setSize(event.nativeEvent.layout)}
      style={[styles.land, style]}
      {...rest}
    >
      {roads.map(at => (
        <View key={at} style={[styles.road, { left: at, width: 3, height: '100%' }]} />
      ))}
      {roads.map(at => (
        <View key={at} style={[styles.road, { top: at, height: 3, width: '100%' }]} />
      ))}
      {width > 0 &&
        markers.map(marker => (
          <Pressable
            key={marker.id}
            accessibilityRole="button"
            accessibilityLabel={marker.name}
            aria-expanded={marker.id === openId}
            onPress={() => onPressMarker(marker.id)}
            style={[
              styles.marker,
              {
                left: width / 2 + (marker.longitude - longitude) * share * scale - pin.size / 2,
                top: heightOf(marker) - pin.size - pin.tip,
              },
              marker.id === openId && styles.open,
            ]}
          >
            <View style={styles.head}>
              <Text style={styles.label}>{marker.label}</Text>
            </View>
            <View style={styles.tip} />
          </Pressable>
        ))}
      {open && callout && (
        <View style={[styles.callout, besidePin(heightOf(open), height)]}>{callout}</View>
      )}
    </View>
  )
}

/** Where there is more room: above the pin or below it */
const besidePin = (at: number, height: number) =>
  at < height / 2 ? { top: at + gap } : { bottom: height - at + pin.size + pin.tip + gap }

const styles = StyleSheet.create({
  land: { overflow: 'hidden', backgroundColor: colors.land },
  road: { position: 'absolute', backgroundColor: colors.road },
  marker: { position: 'absolute', alignItems: 'center' },
  callout: { position: 'absolute', zIndex: 2, alignSelf: 'center' },
  open: { zIndex: 1, transform: [{ scale: 1.25 }] },
  head: {
    width: pin.size,
    height: pin.size,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: pin.size / 2,
    borderColor: colors.road,
    backgroundColor: colors.pin,
  },
  label: { fontSize: 14, fontWeight: '700', color: colors.road },
  tip: {
    marginTop: -1,
    borderTopWidth: pin.tip,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderTopColor: colors.pin,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
})
