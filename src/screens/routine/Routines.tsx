/*
 * Loads the routines' content and shows them as a scrolling list under a heading line. The frame
 * is drawn in every state, with the title once there is one, while PageBody decides what stands
 * inside it. Each entry is passed whole to ListItem, which hands it on to the details page.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { useContent } from '@qv/services/content/useContent'
import { FlatList, StyleSheet, View } from 'react-native'
import { ListItem } from './ListItem'
import { RoutineFrame } from './RoutineFrame'
import { FETCH_ROUTINES_PAGE } from './routinePage'

/** The maker's routines, in the order of the content. */
export function Routines() {
  // Its status also picks the frame's test identifier, so a test can tell loading from the page
  // itself.
  const content = useContent(FETCH_ROUTINES_PAGE, 'Routines')
  return (
    <RoutineFrame
      isFirst
      label={content.status === 'loading' ? 'routine-container-loading' : 'routineStack'}
      title={content.page?.title}
    >
      <PageBody content={content} busyLabel="routine-activity-indicator" errorLabel="routine-error">
        {({ sort_list_label, routines = [] }) => (
          <FlatList
            data={routines}
            ListHeaderComponent={<ContentText style={styles.order}>{sort_list_label}</ContentText>}
            renderItem={({ item, index }) => <ListItem item={item} index={index} />}
            ItemSeparatorComponent={Gap}
            style={styles.page}
            contentContainerStyle={styles.list}
          />
        )}
      </PageBody>
    </RoutineFrame>
  )
}

/**
 * Kept outside the component so that it stays the same between renders. FlatList puts it only
 * between items: three routines get two gaps.
 */
const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  list: { paddingBottom: 24 },
  gap: { height: 20 },
  order: {
    ...textStyles.overline,
    paddingVertical: 16,
    paddingHorizontal: 20,
    textAlign: 'right',
    color: colors.neutral70,
  },
})
