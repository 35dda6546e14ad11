/*
 * Lays routine cards out in a horizontal list and ties each card's presses to its routine. The
 * card's callbacks take no arguments, so the closures made here add the routine and, for opening
 * and running, the trending flag. Three cards are rendered at first, which at 0.7 of the window
 * each is about two screens' worth.
 */
import type { Routine } from '@qv/device-records/routines/Routine'
import { Layout } from '@qv/mobile-ui/page/layout'
import type { DeviceSubType } from '@qv/qde-engine/protocol/enumerations'
import { FlatList, StyleSheet, View } from 'react-native'
import { CorvessaRoutineCard } from './CorvessaRoutineCard'
import { RoutineCardAccessory } from './RoutineCardAccessory'

type Props = {
  /** Handed back with every press */
  isTrending: boolean
  /** Chooses the colours */
  deviceSubType: DeviceSubType
  /**
   * The same id may occur twice: keys join id and position, as in `Legs_0`, and so stay distinct.
   */
  routines: Routine[]
  onPress: (routine: Routine, isTrending: boolean) => void
  onRunPress: (routine: Routine, isTrending: boolean) => void
  /** Routines can be changed or marked from here, which `onAccessoryPress` does. */
  showAccessory: boolean
  /**
   * Without this callback no accessory appears, even when `showAccessory` is true.
   */
  onAccessoryPress?: (routine: Routine) => void
}

/** Routines for the body side by side, as wide as the page. */
export const CorvessaRoutinesHorizontalList = ({
  isTrending,
  deviceSubType,
  routines,
  onPress,
  onRunPress,
  showAccessory,
  onAccessoryPress,
}: Props) => (
  <FlatList
    horizontal
    data={routines}
    keyExtractor={({ id }, index) => `${id}_${index}`}
    renderItem={({ item }) => (
      <CorvessaRoutineCard
        deviceSubType={deviceSubType}
        routine={item}
        onPress={() => onPress(item, isTrending)}
        onRunPress={() => onRunPress(item, isTrending)}
        accessory={
          showAccessory &&
          onAccessoryPress && (
            <RoutineCardAccessory
              deviceSubType={deviceSubType}
              routine={item}
              onPress={() => onAccessoryPress(item)}
            />
          )
        }
      />
    )}
    ItemSeparatorComponent={Gap}
    initialNumToRender={3}
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={styles.content}
  />
)

/**
 * Kept outside the component: a function made during render would be a new component type each
 * time, and the gaps would be mounted again.
 */
const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  content: { paddingHorizontal: Layout.DEFAULT_PADDING },
  gap: { width: Layout.DEFAULT_PADDING },
})
