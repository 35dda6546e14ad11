/*
 * Switches between a summary of the chosen point, a list, a map and a text that there is none. The
 * first view follows from the chosen point and the offered ones, and presses and tabs change it
 * from there. It is kept in state beside the points and the choice it was derived from, so that a
 * change of either starts it afresh. The choice itself belongs to the caller, who hears of it
 * through onChoose.
 */
import { PageTabs } from '@qv/mobile-ui/page/PageTabs'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useState } from 'react'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { themes } from '../../look/theme'
import { useCheckoutStore } from '../../services/order/checkoutStore'
import type { PickupPoint } from '../../services/profiles/pickupPoints'
import { useStringsStore } from '../../services/strings/stringsStore'
import { isLocated } from './mapRegion'
import { PickupLocationsList } from './PickupLocationsList'
import { PickupLocationsMap } from './PickupLocationsMap'

type Shown = 'summary' | 'list' | 'map' | 'no_locs_found'

/**
 * With b chosen, the offers [b] or [] give the summary, while [c] gives the map, since b is gone
 * from them. Points are matched by id, so a reloaded copy of the same point still counts.
 */
function firstView(chosen: PickupPoint | null, points: PickupPoint[]): Shown {
  if (chosen && (points.length === 0 || points.some(({ id }) => id === chosen.id))) return 'summary'
  return points.length > 0 ? 'map' : 'no_locs_found'
}

/**
 * One shared array for a missing list. A new [] in each render would differ from the remembered
 * points every time and set the state without end.
 */
const none: PickupPoint[] = []

export type PointChoice = {
  chosen: PickupPoint | null
  onChoose: (point: PickupPoint) => void
}

/** Where the person fetches their order */
export function PickupLocations({ chosen, onChoose }: PointChoice) {
  const { listLabel, mapLabel, pickupPointsError } = useStringsStore(s => s.shipMethod)
  const nothing = useSharedText('nothingFound', 'Nothing was found')
  const points = useCheckoutStore(s => s.availablePickupLocations) ?? none
  const [shown, setShown] = useState({ view: firstView(chosen, points), points, chosen })
  // Setting state during the render makes React start over before the old view is shown, which an
  // effect would do too late. The comparison is by reference, so a new array with equal points
  // resets the view as well.
  if (shown.points !== points || shown.chosen !== chosen)
    setShown({ view: firstView(chosen, points), points, chosen })
  // Keeps the remembered points and choice, so that the check above leaves the new view alone.
  const show = (view: Shown) => setShown({ ...shown, view })

  function choose(point: PickupPoint) {
    onChoose(point)
    // The same one again is no change.
    show('summary')
  }

  if (shown.view === 'no_locs_found')
    return (
      <Text style={styles.text} {...accessibility('pickup-none')}>
        {pickupPointsError || nothing}
      </Text>
    )
  // A press leads to the map or list only if there are points to pick from. With none offered it
  // stays at the summary.
  if (shown.view === 'summary' && chosen)
    return (
      <Pressable
        accessibilityRole="button"
        onPress={() => show(points.length > 0 ? 'map' : 'summary')}
        style={styles.summary}
        {...accessibility('pickup-summary')}
      >
        {[chosen.name, chosen.street, chosen.city, chosen.postalCode, chosen.carrier].map(
          (line, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two lines may say the same
            <Text key={index} style={[styles.text, index === 0 && styles.name]}>
              {line}
            </Text>
          ),
        )}
      </Pressable>
    )
  // Without any place on it, a map says nothing, and without their words nobody finds the tabs.
  const hasMap = Boolean(listLabel && mapLabel) && points.some(isLocated)
  // The view can be the map while none can be drawn. The list is shown then, without tabs.
  const isMap = hasMap && shown.view === 'map'
  return (
    <View>
      {hasMap && (
        <PageTabs
          label="pickup-tab"
          tabs={[
            { tab: 'list', label: listLabel },
            { tab: 'map', label: mapLabel },
          ]}
          selected={isMap ? 'map' : 'list'}
          onSelect={show}
        />
      )}
      {isMap ? (
        <PickupLocationsMap pickupLocations={points} onSelect={choose} style={styles.map} />
      ) : (
        <PickupLocationsList pickupLocations={points} onSelect={choose} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  map: { height: 440 },
  summary: { paddingVertical: 8 },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
  name: { fontFamily: fontFamily.bold },
})
