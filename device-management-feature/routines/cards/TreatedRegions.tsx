/*
 * Shows one icon for each body region and tints those that the routine's steps treat. Steps lead
 * to areas and areas to a region, while names and icons come from the routine store.
 */
import { CorvessaAreaCategoryType, type Routine } from '@qv/device-records/routines/Routine'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import { getCorvessaArea } from '../routineFacts'

/**
 * The order of these values is the order of the icons.
 */
const regions = Object.values(CorvessaAreaCategoryType)

type Props = {
  routine: Routine
  /** Of the regions that it treats */
  color: string
}

/** Legs, torso and arms: those that a routine treats stand out. */
export function TreatedRegions({ routine, color }: Props) {
  const categories = useOrvantaCorvessaRoutineStore(s => s.orvantaAreaCategories)
  // An unknown area gives `undefined`, which matches no region. Several steps in one region still
  // light a single icon.
  const treated = routine.steps.map(step => getCorvessaArea(step.areaType)?.categoryType)
  return (
    <View style={styles.row}>
      {regions.map(region => {
        // A region absent from the store keeps its place in the row, without icon or name.
        const { name, iconUrl } = categories.find(it => it.type === region) ?? {}
        const isTreated = treated.includes(region)
        return (
          <Image
            key={region}
            source={iconUrl}
            tintColor={isTreated ? color : colors.neutral50}
            contentFit="contain"
            accessibilityLabel={isTreated ? name : ''}
            style={styles.icon}
          />
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6 },
  icon: { width: 26, height: 26 },
})
