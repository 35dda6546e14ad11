/*
 * Lists the wishes of the goal being edited as checkboxes, with texts and icons from the content
 * service. A press writes a new goal to the edit store, and the subscription to that store draws
 * the rows again. The texts come without names, so the list is shown only when there are exactly
 * as many as there are wishes.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { ErrorScreen } from '@qv/mobile-ui/errorScreen/ErrorScreen'
import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import { TurningRing } from '@qv/mobile-ui/overlay/TurningRing'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { Image } from 'expo-image'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { concerns } from '../concerns'
import { useCorvessaEditGoalStore } from '../goalStores'
import type { ConcernSet } from '../WeeklyGoal'

const FETCH_CONCERNS = contentQuery(
  'fetchAllCorvessaConcerns',
  {
    result: from('all_corvessa_set_goals_concerns_page', {
      headline_text: text,
      concerns_text: [text],
      selected_iconConnection: picture,
      unselected_iconConnection: picture,
    }),
  },
  { policy: 'cache first' },
)

/** Of the goal that is being set */
function toggleConcern(name: keyof ConcernSet) {
  // Reads the goal at the time of the press rather than taking it from a render, so it builds on
  // the latest state. Without a goal nothing is written.
  const { goal, setGoal } = useCorvessaEditGoalStore.getState()
  // Both the goal and its concerns are copied. The empty set of concerns is one object shared by
  // the empty and the default goal, so changing it in place would change those too, and the
  // store's subscribers would see no new reference.
  if (goal) setGoal({ ...goal, concerns: { ...goal.concerns, [name]: !goal.concerns[name] } })
}

/** What the person wants for their body: each wish can be chosen or not. */
export function CorvessaGoalsConcernsWidget() {
  // While this is null the headline stands alone, without rows.
  const goal = useCorvessaEditGoalStore(s => s.goal)
  const content = useContent(FETCH_CONCERNS, 'CorvessaGoalsConcernsWidget')
  // Comes before the check for failure, so that during another try the ring takes the place of the
  // error screen.
  if (content.status === 'loading' || content.reloading)
    return (
      <View style={[styles.panel, styles.instead]}>
        <TurningRing size={60} color={colors.neutral60} />
      </View>
    )

  // Without a page this is undefined, whose length differs from nine, so that case ends at the
  // error screen as well. An error code is passed on only when loading itself failed, not when the
  // number of texts is wrong.
  const texts = content.page?.concerns_text
  // The texts belong to the wishes by their order, so none may be missing.
  if (content.status === 'failed' || texts?.length !== concerns.length)
    return (
      <View style={[styles.panel, styles.instead, styles.failure]}>
        <ErrorScreen
          smallContainer
          errorCode={content.status === 'failed' ? content.errorCode : undefined}
          refresh={content.refresh}
        />
      </View>
    )
  // From here on there is a page with one text for each wish, so texts[index] below stays within
  // the list.
  const { headline_text, selected_iconConnection, unselected_iconConnection } = content.page
  return (
    <View style={styles.panel} {...accessibility('corvessa-goal-concerns')}>
      <Heading style={styles.headline}>
        {headline_text || 'What would you like for your body?'}
      </Heading>
      <ScrollView bounces={false} contentContainerStyle={styles.list}>
        {goal &&
          concerns.map(([name], index) => {
            const isChosen = goal.concerns[name]
            // Where the content has no picture for the state, a chosen row falls back to the
            // built-in check mark and one not chosen leaves the space empty.
            const icon = pictureSource(
              isChosen ? selected_iconConnection : unselected_iconConnection,
            )
            return (
              <Pressable
                key={name}
                role="checkbox"
                aria-checked={isChosen}
                onPress={() => toggleConcern(name)}
                style={[styles.row, isChosen && styles.chosen]}
                {...accessibility(`corvessa-goal-concern-${index + 1}`)}
              >
                <Text numberOfLines={2} style={styles.text}>
                  {texts[index]}
                </Text>
                <View style={styles.target}>
                  {icon && <Image source={icon} contentFit="contain" style={styles.icon} />}
                  {!icon && isChosen && <CheckIcon size={24} color={colors.primaryBlack} />}
                </View>
              </Pressable>
            )
          })}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: colors.white },
  instead: { alignItems: 'center', justifyContent: 'center' },
  failure: { backgroundColor: colors.greybackground },
  headline: {
    ...textStyles.bodyLargeBold,
    paddingTop: 16,
    paddingHorizontal: 16,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  list: { gap: 4, padding: 16 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    backgroundColor: colors.primaryGrey,
  },
  chosen: { backgroundColor: colors.neutral40 },
  text: { ...textStyles.bodyMedium, flex: 1, color: colors.primaryBlack },
  target: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
})
