/*
 * Lets a person tick awards as their challenges and stores the ticked ids. The ids come from
 * useChallengeWork, as an unsaved draft over the stored ones, and ChallengePage holds the list
 * back until both the words and the awards are ready. A press on a card sends its id through
 * toggle to change, which makes a new draft, and challengeRows builds the rows again from it. Save
 * hands the draft to the same hook, which goes back once it is stored, while a veil covers the
 * page.
 */
import { type DeviceColors, getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { OutOfReach } from '@qv/platform/outOfReach'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { memo, useCallback } from 'react'
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native'
import { AwardCard } from '../awards/AwardCard'
import { useAwards } from '../awards/useAwards'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { Award } from '../records/Award'
import { ChallengePage } from './ChallengePage'
import { FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES, managementTexts } from './challengePages'
import { type ChallengeRow, challengeRows } from './challenges'
import { useChallengeWork } from './useChallengeWork'

const source = 'ActiveChallengeManagementScreen'

/** Which awards a person works on, of all that a kind of device lets them earn. */
export function ActiveChallengeManagementScreen({
  navigation,
  route: { params: device },
}: NativeStackScreenProps<AchievementsRoutes, 'ACTIVE_CHALLENGE_MANAGEMENT'>) {
  const content = useContent(FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES, source)
  // Until the content is ready an empty object goes in, so the alerts of useChallengeWork still
  // get their default words.
  const texts = managementTexts(content.status === 'ready' ? content.entries : {})
  const awards = useAwards(device.deviceType, source)
  // The name in `saving` is also part of the draft's key, so unsaved ticks here are held apart
  // from an unsaved order on the edit screen. With `isQuiet` the veil below stands in for the busy
  // panel.
  const { ids, change, isChanged, isSaving, save } = useChallengeWork({
    device,
    navigation,
    texts,
    saving: 'setStoredActiveChallengeIds',
    isQuiet: true,
  })
  const deviceColors = getDeviceColors(device.deviceType, device.deviceSubType)

  // A newly ticked id goes to the end, and the order is stored: with Three, Gone, One, unticking
  // and ticking Three gives Gone, One, Three. Ids without a card, such as Gone, stay in the list.
  // The callback changes only when `change` does, that is, when the stored ids do, which lets the
  // memo of Choice work.
  const toggle = useCallback(
    (id: string) => change(ids => (ids.includes(id) ? ids.filter(it => it !== id) : [...ids, id])),
    [change],
  )

  function drawRow(row: ChallengeRow) {
    if ('spacerHeight' in row) return <View style={{ height: row.spacerHeight }} />
    if ('headerText' in row)
      return (
        <View style={styles.band}>
          <Heading style={styles.group}>{row.headerText}</Heading>
        </View>
      )
    return (
      <Choice
        award={row.award}
        isChosen={row.isActiveChallenge}
        deviceColors={deviceColors}
        onToggle={toggle}
      />
    )
  }

  // The children are built even while ChallengePage shows that it is loading, so
  // `awards.categories` must be a list then too. The veil is a later sibling of OutOfReach, not a
  // child, so it lies over the page and its status text is not put out of reach along with the
  // page.
  return (
    <View style={styles.screen}>
      <OutOfReach when={isSaving}>
        <ChallengePage
          label="challenge-management"
          title={texts.title}
          content={content}
          awards={awards}
        >
          <FlatList
            data={challengeRows(awards.categories, ids)}
            // The same award may stand in two groups.
            keyExtractor={(_, index) => String(index)}
            renderItem={({ item }) => drawRow(item)}
            ListHeaderComponent={
              <ContentText style={styles.instructions}>{texts.instructions_text}</ContentText>
            }
            style={{ backgroundColor: deviceColors.background }}
          />
          <PageFoot>
            <QVButton
              block
              btnText={texts.save_button_text}
              btnAccessibilityLabel="challenge-management-save-btn"
              disabled={!isChanged || isSaving}
              onPress={save}
            />
          </PageFoot>
        </ChallengePage>
      </OutOfReach>
      {isSaving && (
        <View style={styles.veil} {...accessibility('challenge-management-saving')}>
          <View style={styles.busy}>
            <ActivityIndicator size="large" color={deviceColors.distractor} />
            <AlertText role="status" style={styles.saving}>
              {texts.saving_distractor_text}
            </AlertText>
          </View>
        </View>
      )}
    </View>
  )
}

type ChoiceProps = {
  award: Award
  isChosen: boolean
  deviceColors: DeviceColors
  /**
   * Takes the id as an argument so that all cards can share one function. A new closure for each
   * row would defeat the memo.
   */
  onToggle: (id: string) => void
}

/** Of hundreds of awards, only the one that is pressed is drawn again. */
const Choice = memo(({ award, isChosen, deviceColors, onToggle }: ChoiceProps) => (
  <View style={styles.band}>
    <AwardCard
      deviceColors={deviceColors}
      award={award}
      showSelection
      isSelected={isChosen}
      onTogglePress={() => onToggle(award.id)}
    />
  </View>
))

/**
 * The bands are white, but the spacer rows have no colour of their own, so the device's background
 * shows between groups.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  instructions: {
    ...textStyles.bodyMedium,
    padding: 16,
    color: colors.primaryBlack,
    textAlign: 'center',
  },
  band: { paddingVertical: 12, paddingHorizontal: 16, backgroundColor: colors.white },
  group: { ...textStyles.titleSmall, color: colors.primaryBlack, textAlign: 'center' },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 20,
    backgroundColor: addAlpha(colors.white, 0.72),
  },
  // The list would show through the text.
  busy: {
    alignItems: 'center',
    padding: 20,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.neutral30,
    backgroundColor: colors.white,
  },
  saving: {
    ...textStyles.bodyMedium,
    marginTop: 12,
    color: colors.primaryBlack,
    textAlign: 'center',
  },
})
