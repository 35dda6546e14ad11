/*
 * Lists the follow-ups of a consultation as buttons that hand their route to the parent. The
 * parent decides on the lock, which takes away the subtitle, greys the rows and disables the
 * presses together.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { Pressable, StyleSheet, View } from 'react-native'
import type { MainList } from './MainList'
import { RowIcon, rowStyles } from './RowIcon'

type Props = {
  data: MainList
  isLocked: boolean
  /** Given a route */
  onOpen: (route: string) => void
}

/** What follows from the answers, locked until there are some */
export function FollowUps({ data, isLocked, onOpen }: Props) {
  // A missing or empty list removes the whole block, so no white band or lonely subtitle is left
  // behind.
  if (!data.recommendation_list?.length) return null
  return (
    <View style={styles.ground}>
      {!isLocked && <ContentText style={styles.subtitle}>{data.consultation_subtitle}</ContentText>}
      <View
        style={styles.list}
        {...accessibility('consultation-dashboard-recommendation-section-list')}
      >
        {data.recommendation_list.map((entry, index) => {
          // Builds the accessibility names of one row, such as recommendation-section-title-0 for
          // the first. The arrow at the end gets none.
          const name = (part: string) => accessibility(`recommendation-section-${part}-${index}`)
          // An entry without a navigation_key falls back to its index as key and does nothing when
          // pressed, though it looks like the others. Routes serve as keys, so they have to differ
          // within the list.
          return (
            <Pressable
              key={entry.navigation_key ?? index}
              accessibilityRole="button"
              disabled={isLocked}
              onPress={() => entry.navigation_key && onOpen(entry.navigation_key)}
              style={[rowStyles.row, isLocked ? styles.locked : styles.unlocked]}
              {...name('option')}
            >
              <RowIcon picture={entry.list_imgConnection} {...name('icon')} />
              <ContentText style={styles.title} {...name('title')}>
                {entry.list_title}
              </ContentText>
              <RowIcon picture={entry.list_arrowConnection} />
            </Pressable>
          )
        })}
      </View>
    </View>
  )
}

/**
 * The locked and unlocked backgrounds come after rowStyles.row in the style array and so replace
 * its white, which the white titles need to stay readable.
 */
const styles = StyleSheet.create({
  ground: { gap: 12, padding: 16, backgroundColor: colors.white },
  subtitle: { ...textStyles.bodyMedium, color: colors.primaryBlack },
  list: { gap: 8 },
  locked: { backgroundColor: addAlpha(colors.primaryBlack, 0.25) },
  unlocked: { backgroundColor: colors.accentA400 },
  title: { ...textStyles.bodyMediumBold, flex: 1, minWidth: 0, color: colors.white },
})
