import { ChevronRightIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Image } from 'expo-image'
import { Pressable, StyleSheet, Text, View } from 'react-native'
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
  const suggested = useSharedText('suggested', 'Suggested')
  const isSuggested = defaultConcerns.includes(area.key)
  const label = `focus-area-item-${area.key}`
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isSuggested ? `${area.name}, ${suggested}` : area.name}
      onPress={() => onNavigationPress(area)}
      style={[styles.row, !isLast && styles.line]}
      {...accessibility(label)}
    >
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
      <Text style={styles.name} {...accessibility(`${label}-text`)}>
        {area.name}
      </Text>
      <ChevronRightIcon size={30} color={colors.primaryBlack} />
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 20,
    paddingVertical: 8,
    backgroundColor: colors.white,
  },
  line: { borderBottomWidth: 1, borderColor: colors.neutral400 },
  icon: { width: 35, height: 35 },
  badge: { position: 'absolute', top: -6, left: -8 },
  name: { ...textStyles.bodyLarge, flex: 1, color: colors.primaryBlack },
})
