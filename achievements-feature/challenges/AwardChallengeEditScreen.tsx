/*
 * Lets a person drag their challenges into order and opens the screen on which they choose others.
 * The stored ids become cards through awardsWithIds, and a drop turns the cards back into ids for
 * the draft in useChallengeWork. Save stores that draft and leaves the screen. If the choosing
 * screen stores another list meanwhile, the order not yet saved here is dropped and the new list
 * shows.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { DraggableList } from '@qv/mobile-ui/draggableList/DraggableList'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useContent } from '@qv/services/content/useContent'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { StyleSheet, View } from 'react-native'
import Animated, { useAnimatedRef } from 'react-native-reanimated'
import { MovableAwardCard } from '../awards/MovableAwardCard'
import { useAwards } from '../awards/useAwards'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import { ChallengePage } from './ChallengePage'
import { editTexts, FETCH_ALL_ACTIVE_CHALLENGE_EDIT_PAGES } from './challengePages'
import { awardsWithIds } from './challenges'
import { useChallengeWork } from './useChallengeWork'

const source = 'AwardChallengeEditScreen'

/** The awards that a person works on. The first one still to earn is their current challenge. */
export function AwardChallengeEditScreen({
  navigation,
  route: { params: device },
}: NativeStackScreenProps<AchievementsRoutes, 'ACTIVE_CHALLENGE_EDIT'>) {
  const content = useContent(FETCH_ALL_ACTIVE_CHALLENGE_EDIT_PAGES, source)
  const texts = editTexts(content.status === 'ready' ? content.entries : {})
  const awards = useAwards(device.deviceType, source)
  // Without `isQuiet` the hook shows its busy panel with the saving text. The list stays usable
  // meanwhile, and a move made before the write is still saved.
  const { ids, change, isChanged, save } = useChallengeWork({
    device,
    navigation,
    texts,
    saving: 'saveActiveChallenges',
  })
  const deviceColors = getDeviceColors(device.deviceType, device.deviceSubType)
  // One ref for both the scroll view and the draggable list inside it, so they must be given the
  // same one.
  const page = useAnimatedRef<Animated.ScrollView>()

  // A reorder reports just the awards that are shown, so ids without an award drop out with the
  // first move: Three, Gone, One shows as Three, One, and moving One up makes the draft One,
  // Three. The same device params go on to the choosing screen, so both work on one kind of
  // device.
  return (
    <ChallengePage label="challenge-edit" title={texts.title} content={content} awards={awards}>
      <Animated.ScrollView ref={page} style={styles.page}>
        <DraggableList
          page={page}
          items={awardsWithIds(awards.categories, ids)}
          keyOf={award => award.id}
          onReorder={changed => change(() => changed.map(award => award.id))}
          renderItem={award => (
            <View style={styles.row}>
              <MovableAwardCard deviceColors={deviceColors} award={award} />
            </View>
          )}
        />
      </Animated.ScrollView>
      <PageFoot>
        <View style={styles.buttons}>
          <QVButton
            block
            btnText={texts.save_button_text}
            btnAccessibilityLabel="challenge-edit-save-btn"
            disabled={!isChanged}
            onPress={save}
          />
          <QVButton
            block
            variant="outlined"
            btnText={texts.manage_challenges_button_text}
            btnAccessibilityLabel="challenge-edit-manage-btn"
            onPress={() => navigation.navigate('ACTIVE_CHALLENGE_MANAGEMENT', device)}
          />
        </View>
      </PageFoot>
    </ChallengePage>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  row: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: colors.neutral40,
    backgroundColor: colors.white,
  },
  buttons: { gap: 15 },
})
