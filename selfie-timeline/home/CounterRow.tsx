/*
 * Shows the number of stored selfies beside a button for sorting. The number comes from the store,
 * while the owner keeps whether sorting is open and changes it through onSort.
 */
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { Color } from '../selfies/Color'
import { useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import type { HomePage } from './selfieHomePage'

type Props = { page: HomePage; isSorting: boolean; onSort: () => void }

/** How many selfies there are, and the way to their order */
export function CounterRow({ page, isSorting, onSort }: Props) {
  // Selecting the length alone means that a changed caption does not draw the row again.
  const count = useSelfiePhotoStore(s => s.selfies.length)
  // Only 1 takes the singular: 0 and 2 both take the plural. A missing word is joined as nothing,
  // so the number still shows by itself.
  const word = count === 1 ? page.selfie_photo_count_singular : page.selfie_photo_count_plural
  return (
    <View style={styles.row}>
      <Text style={styles.text} {...accessibility('s-t-home-banner-counter-label')}>
        {[count, word].join(' ')}
      </Text>
      <Pressable
        role="button"
        aria-expanded={isSorting}
        accessibilityLabel={page.selfie_list_sort_button}
        onPress={onSort}
        style={styles.sort}
        {...accessibility('s-t-home-banner-sort-btn')}
      >
        <Text style={styles.text}>{page.selfie_list_sort_button} &gt;</Text>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  text: { ...textStyles.bodySmallBold, color: Color.PRIMARY_BLACK, textTransform: 'uppercase' },
  sort: { minHeight: 44, justifyContent: 'center' },
})
