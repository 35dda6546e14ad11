/*
 * Draws one focus area as a row with its picture, and with a small badge on the picture if the
 * area is a concern. It only prepares what `AreaRow` shows; the caller decides what counts as a
 * concern and what a press does.
 */
import { AreaRow } from '@qv/common-consultation/skin/AreaRow'
import { accessibility } from '@qv/services/accessibility'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import type { FocusArea } from '../content/skinPages'

type Props = {
  area: FocusArea
  /** It is one of those that matter most. */
  isConcern: boolean
  /** The mark of these */
  badge: Picture | undefined
  onPress: () => void
}

/** Leads to what there is to say about a focus area. */
export function FocusAreaRow({ area, isConcern, badge, onPress }: Props) {
  // The area's key ends each identifier, as in "focus-area-list-item-eyeArea", so rows can be told
  // apart.
  const name = (part: string) => accessibility(`focus-area-list-${part}-${area.key}`)
  // Without a badge picture the corner stays empty, but the row is still given as suggested.
  const mark = isConcern && pictureSource(badge)
  return (
    <AreaRow
      name={area.name}
      icon={
        <View style={styles.icon}>
          <Image
            source={pictureSource(area.imageConnection)}
            contentFit="contain"
            style={styles.picture}
            {...name('icon')}
          />
          {mark && (
            <Image source={mark} contentFit="contain" style={styles.mark} {...name('badge-icon')} />
          )}
        </View>
      }
      isSuggested={isConcern}
      onPress={onPress}
      identity={name('item')}
      textIdentity={name('text')}
    />
  )
}

/**
 * The box is 4 wider and higher than the picture, so the badge of 20 sticks out by 4 at the lower
 * right and covers 16 of the picture each way.
 */
const styles = StyleSheet.create({
  icon: { width: 44, height: 44 },
  picture: { width: 40, height: 40 },
  mark: { position: 'absolute', right: 0, bottom: 0, width: 20, height: 20 },
})
