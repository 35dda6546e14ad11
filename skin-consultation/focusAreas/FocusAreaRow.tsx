import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'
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
  const suggested = useSharedText('suggested', 'Suggested')
  const name = (part: string) => accessibility(`focus-area-list-${part}-${area.key}`)
  const mark = isConcern && pictureSource(badge)
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isConcern ? `${area.name}, ${suggested}` : area.name}
      onPress={onPress}
      style={styles.row}
      {...name('item')}
    >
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
      <Text style={styles.name} {...name('text')}>
        {area.name}
      </Text>
      <ChevronRightIcon size={30} color={colors.primaryBlack} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.neutral300,
    backgroundColor: colors.white,
  },
  icon: { width: 44, height: 44 },
  picture: { width: 40, height: 40 },
  mark: { position: 'absolute', right: 0, bottom: 0, width: 20, height: 20 },
  name: { ...textStyles.bodyLarge, flex: 1, color: colors.primaryBlack },
})
