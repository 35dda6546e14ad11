/*
 * Draws the small button in a card's corner, whose form depends on the routine's source. A custom
 * routine gets a pencil and acts as a button; others get a heart and act as a checkbox, apart from
 * the goal's, which get nothing. It changes no data itself: a press goes to the parent, and the
 * heart follows the store of the person's routines.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { CorvessaRoutineSourceType, type Routine } from '@qv/device-records/routines/Routine'
import { useMyRoutineStore } from '@qv/device-records/routines/routineStores'
import { EditSolidIcon, HeartFilledIcon, HeartIcon } from '@qv/mobile-ui/icons/treatmentIcons'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { Layout } from '@qv/mobile-ui/page/layout'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { type DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, TouchableOpacity, View } from 'react-native'

type Props = { deviceSubType: DeviceSubType; routine: Routine; onPress: () => void }

/** Changes a routine of the person's own, or marks one of the maker's. That for the goal has none. */
export function RoutineCardAccessory({ deviceSubType, routine, onPress }: Props) {
  const { id, name, source } = routine
  // Being in that store, by id, is what makes a routine a favorite. The selector returns a
  // boolean, so other changes to the list leave the result equal.
  const isFavorite = useMyRoutineStore(s => s.myRoutines.some(it => it.id === id))
  const words = {
    edit: useSharedText('edit', 'Edit'),
    favorite: useSharedText('favorite', 'Favorite'),
  }
  // Must stay below the hooks above, which have to run in the same order on every render.
  if (source === CorvessaRoutineSourceType.kexiScore) return null
  const isOwn = source === CorvessaRoutineSourceType.custom
  const Heart = isFavorite ? HeartFilledIcon : HeartIcon
  // One set of props for both icons, so that pencil and heart match in size and colour.
  const icon = { size: 28, color: getDeviceColors(DeviceType.Corvessa, deviceSubType).primaryA }
  return (
    <TouchableOpacity
      accessibilityRole={isOwn ? 'button' : 'checkbox'}
      accessibilityLabel={`${isOwn ? words.edit : words.favorite}: ${name}`}
      aria-checked={isOwn ? undefined : isFavorite}
      activeOpacity={0.7}
      onPress={() => onPress()}
      style={styles.touch}
      {...accessibility(isOwn ? 'routine-card-edit-btn' : 'routine-card-favorite-btn')}
    >
      <View style={styles.disc}>{isOwn ? <EditSolidIcon {...icon} /> : <Heart {...icon} />}</View>
    </TouchableOpacity>
  )
}

/**
 * An icon of 28 with 4 of padding on both sides makes 36, so a radius of 18 gives a full circle.
 */
const styles = StyleSheet.create({
  touch: {
    width: Layout.DEFAULT_BUTTON_HEIGHT,
    height: Layout.DEFAULT_BUTTON_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
  /** Pictures may be as dark as the icon. */
  disc: { padding: 4, borderRadius: 18, backgroundColor: addAlpha(colors.primaryWhite, 0.7) },
})
