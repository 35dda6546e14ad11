/*
 * Draws one focus area as a pressable row with its icon, and lays a mark on the icon when the
 * answers or the photo speak for that area. It holds no state: the list that renders it says
 * whether the row is the last, and gets the whole area back on a press.
 */
import { AreaRow } from '@qv/common-consultation/skin/AreaRow'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { ConcernMark } from '../widgets/ConcernMark'
import type { FocusArea } from './FocusArea'

type Props = {
  area: FocusArea
  isLast: boolean
  onNavigationPress: (area: FocusArea) => void
  /** The keys of what the answers and the photo speak for */
  defaultConcerns: readonly string[]
}

/** Leads to what there is to say about a focus area. */
export function FocusAreaItem({ area, isLast, onNavigationPress, defaultConcerns }: Props) {
  const isSuggested = defaultConcerns.includes(area.key)
  // Root of the row's identifiers: the key "linesWrinkles" gives "focus-area-item-linesWrinkles",
  // and its icon adds "-icon". Different keys keep the rows apart.
  const label = `focus-area-item-${area.key}`
  // The mark is laid over the icon's corner only where there is an icon; otherwise it stays in the
  // normal flow. It is silent, while the row itself is told isSuggested.
  return (
    <AreaRow
      name={area.name}
      icon={
        <View>
          <Image
            source={area.icon}
            contentFit="contain"
            style={styles.icon}
            {...accessibility(`${label}-icon`)}
          />
          {isSuggested && (
            <View style={area.icon && styles.badge}>
              <ConcernMark isSilent size={20} {...accessibility(`${label}-badge`)} />
            </View>
          )}
        </View>
      }
      isSuggested={isSuggested}
      style={[styles.row, isLast && styles.last]}
      onPress={() => onNavigationPress(area)}
      identity={accessibility(label)}
      textIdentity={accessibility(`${label}-text`)}
    />
  )
}

const styles = StyleSheet.create({
  row: { gap: 16, paddingHorizontal: 20 },
  last: { borderBottomWidth: 0 },
  icon: { width: 35, height: 35 },
  badge: { position: 'absolute', top: -6, left: -8 },
})
