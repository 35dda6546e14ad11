/*
 * Draws one selfie of the list with its date in a strip at the bottom, and gives a press one of
 * two meanings. While selfies are being chosen, the card is a checkbox that puts the selfie into
 * the shared selection store or takes it out; otherwise it is a button that calls its caller's
 * handler. The tick is read back from that store, so a press changes the store first and the card
 * is redrawn from it.
 */
import { CheckCircleFilledIcon } from '@qv/mobile-ui/icons/markIcons'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { Color } from '../selfies/Color'
import type { Selfie } from '../selfies/Selfie'
import { SelfiePicture } from '../selfies/SelfiePicture'
import { getDateForListCard } from '../selfies/selfieDates'
import { SelfiePhotoData } from '../selfies/selfiePhotoData'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'

/**
 * The comparison takes a pair, so a pick beyond this number does nothing until one of the two is
 * taken out.
 */
const mostSelected = 2

type Props = {
  selfie: Selfie
  /** A press picks the selfie for the comparison. */
  selfieSelectionState: boolean
  /**
   * Called only while no selfies are being chosen.
   */
  onPress: () => void
  /**
   * Without it the built-in check mark is drawn in the same size.
   */
  selfieSelectedCheckMarkIcon?: string
}

/** A third one is left alone. */
function handleSelectItem(selfie: Selfie) {
  // Read at the moment of the press, so two quick presses each see the current choice. With 0 and
  // 2 picked, a press on 1 changes nothing, while a press on 0 leaves only 2.
  const { selectedSelfies, addSelfie, removeSelfie } = useSelfieSelectedPhotoStore.getState()
  if (selectedSelfies.some(({ id }) => id === selfie.id)) removeSelfie(selfie)
  else if (selectedSelfies.length < mostSelected) addSelfie(selfie)
}

export function SelfiePhotoImageCard({
  selfie,
  selfieSelectionState,
  onPress,
  selfieSelectedCheckMarkIcon,
}: Props) {
  // The card subscribes by itself because the memoized list does not redraw when the choice
  // changes. The selector yields a boolean, so a pick of another selfie does not redraw this card.
  const isSelected = useSelfieSelectedPhotoStore(s =>
    s.selectedSelfies.some(({ id }) => id === selfie.id),
  )
  // Where there is no room beside the day, the time goes below it as a whole.
  const parts = getDateForListCard(selfie.dateTimeFormatted).split(/(?<=, )/)
  return (
    <Pressable
      role={selfieSelectionState ? 'checkbox' : 'button'}
      aria-checked={selfieSelectionState ? isSelected : undefined}
      onPress={selfieSelectionState ? () => handleSelectItem(selfie) : onPress}
      style={styles.card}
      {...accessibility('s-t-photo-card-selection-btn')}
    >
      <SelfiePicture selfie={selfie} style={StyleSheet.absoluteFill} />
      <View style={styles.strip}>
        {parts.map(part => (
          <Text key={part} style={styles.date}>
            {part}
          </Text>
        ))}
      </View>
      {selfieSelectionState && (
        // A press on it reaches the card.
        <View style={styles.circle} {...accessibility('s-t-photo-card-select-btn')}>
          {isSelected &&
            (selfieSelectedCheckMarkIcon ? (
              <Image source={selfieSelectedCheckMarkIcon} style={styles.mark} />
            ) : (
              <CheckCircleFilledIcon size={selfieSelectedScale} color={Color.BRAND_BLUE} />
            ))}
        </View>
      )}
    </Pressable>
  )
}

/**
 * Used in the component above as well, which is fine because that runs only when drawn, after the
 * module has loaded. The circle sits inside a card that its own margin has already moved inwards,
 * so that margin is subtracted: for 10 and 4 the offset would be 6.
 */
const { selfieListItemMargin, selfieSelectedMargin, selfieSelectedScale } = SelfiePhotoData

const styles = StyleSheet.create({
  card: {
    flex: 1,
    margin: selfieListItemMargin,
    justifyContent: 'flex-end',
    // A picture whose file has gone still has its place, and can be opened and deleted.
    backgroundColor: Color.NEUTRAL_30,
  },
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'center',
    minHeight: '15%',
    padding: 2,
    backgroundColor: Color.QV_DEV_SELFIE_MEDOVERLAY_W,
  },
  date: { ...textStyles.bodySmall, color: Color.NEUTRAL_70 },
  circle: {
    position: 'absolute',
    top: selfieSelectedMargin - selfieListItemMargin,
    left: selfieSelectedMargin - selfieListItemMargin,
    width: selfieSelectedScale,
    height: selfieSelectedScale,
    borderRadius: selfieSelectedScale / 2,
    overflow: 'hidden',
    backgroundColor: Color.PRIMARY_GHOST,
  },
  mark: { flex: 1 },
})
