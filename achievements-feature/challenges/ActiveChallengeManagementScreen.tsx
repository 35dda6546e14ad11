import { accessibility } from '@pelto/services/accessibility'
import { useContent } from '@pelto/services/content/useContent'
import { getDeviceColors } from '@qv/device-management-feature/look/deviceColors'
import { PageFoot } from '@qv/device-management-feature/page/PageFoot'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { addAlpha } from '@qv/mobile-ui/overlay/addAlpha'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native'
import { awardCategoriesOf, useAchievementsStore } from '../achievementsStore'
import { AwardCard } from '../awards/AwardCard'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import { ChallengePage } from './ChallengePage'
import { FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES, managementTexts } from './challengePages'
import { type ChallengeRow, challengeRows } from './challenges'
import { useChallengeWork } from './useChallengeWork'

/** Which awards a person works on, of all that a kind of device lets them earn. */
export function ActiveChallengeManagementScreen({
  navigation,
  route: { params: device },
}: NativeStackScreenProps<AchievementsRoutes, 'ACTIVE_CHALLENGE_MANAGEMENT'>) {
  const content = useContent(
    FETCH_ALL_ACTIVE_CHALLENGE_MANAGEMENT_PAGES,
    'ActiveChallengeManagementScreen',
  )
  const texts = managementTexts(content.status === 'ready' ? content.entries : {})
  const categories = useAchievementsStore(s => awardCategoriesOf(device.deviceType, s)) ?? []
  const { ids, change, isChanged, isSaving, back, save } = useChallengeWork({
    device,
    navigation,
    texts,
    saving: 'setStoredActiveChallengeIds',
    isQuiet: true,
  })
  const deviceColors = getDeviceColors(device.deviceType, device.deviceSubType)

  function drawRow(row: ChallengeRow) {
    if ('spacerHeight' in row) return <View style={{ height: row.spacerHeight }} />
    if ('headerText' in row)
      return (
        <View style={styles.band}>
          <Heading style={styles.group}>{row.headerText}</Heading>
        </View>
      )
    const { award, isActiveChallenge } = row
    return (
      <View style={styles.band}>
        <AwardCard
          deviceColors={deviceColors}
          award={award}
          showSelection
          isSelected={isActiveChallenge}
          onTogglePress={() =>
            change(isActiveChallenge ? ids.filter(id => id !== award.id) : [...ids, award.id])
          }
        />
      </View>
    )
  }

  return (
    <View style={styles.screen}>
      <ChallengePage
        label="challenge-management"
        title={texts.title}
        content={content}
        onBackPress={back}
      >
        <FlatList
          data={challengeRows(categories, ids)}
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
      {isSaving && (
        <View style={styles.veil} {...accessibility('challenge-management-saving')}>
          <View style={styles.busy}>
            <ActivityIndicator size="large" color={deviceColors.distractor} />
            <ContentText accessibilityLiveRegion="polite" style={styles.saving}>
              {texts.saving_distractor_text}
            </ContentText>
          </View>
        </View>
      )}
    </View>
  )
}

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
  busy: { alignItems: 'center', padding: 20, borderRadius: 8, backgroundColor: colors.white },
  saving: {
    ...textStyles.bodyMedium,
    marginTop: 12,
    color: colors.primaryBlack,
    textAlign: 'center',
  },
})
