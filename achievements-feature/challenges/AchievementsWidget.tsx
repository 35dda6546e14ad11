/*
 * Shows the current challenge and the three latest awards for one kind of device, with links to
 * challenges, award details and usage. The awards and the chosen ids are read from the
 * achievements store; useFreshAwards refills that store when the screen comes to the front, and
 * the selectors then render the widget again. The content service supplies the texts and also the
 * challenges that everybody begins with, which an effect hands to beginChallenges. Presses go
 * through the route stores, which keep the first route and its parameters for the stack that
 * opens.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BusyVeil } from '@qv/mobile-ui/overlay/BusyVeil'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useEffect, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import {
  activeChallengeIdsOf,
  areAwardsMissing,
  awardCategoriesOf,
  useAchievementsStore,
} from '../achievementsStore'
import { AwardCard } from '../awards/AwardCard'
import { awardsOf, currentChallenge, earnedAwards } from '../awards/awardFacts'
import { RecentAwards } from '../awards/RecentAwards'
import { useFreshAwards } from '../awards/useFreshAwards'
import {
  useAchievementsRouteStore,
  useActiveChallengeRouteStore,
  useAwardRouteStore,
} from '../navigation/routeStores'
import type { Award } from '../records/Award'
import { FETCH_ALL_ACHIEVEMENTS_WIDGET_COMPONENTS, widgetTexts } from './achievementsWidgetPart'
import { beginChallenges } from './defaultChallenges'
import { NoChallenge, WidgetLink } from './NoChallenge'

const source = 'AchievementsWidget'

type Props = { deviceType?: DeviceType; deviceSubType?: DeviceSubType }

/** What a person works on with a kind of device and has earned last, and the ways to all of it. */
export function AchievementsWidget(props: Props) {
  // Here || also replaces DeviceType.Unknown, so a device of no known kind is treated as Glisane.
  // The sub type uses ?? and is replaced only when it is null or undefined.
  const deviceType = props.deviceType || DeviceType.Glisane
  const deviceSubType = props.deviceSubType ?? DeviceSubType.Undefined
  const navigation = useNavigation()
  const deviceColors = getDeviceColors(deviceType, deviceSubType)
  // Undefined is kept as it is, and the empty array is put in only inside the memos. A new array
  // made here on each render would make them compute again every time.
  const categories = useAchievementsStore(s => awardCategoriesOf(deviceType, s))
  const activeIds = useAchievementsStore(s => activeChallengeIdsOf(deviceType, s))
  // The order of activeIds decides: if the first chosen award is earned and cannot be repeated,
  // the second becomes the challenge. Ids without a matching award are skipped, so this is
  // undefined until the awards come.
  const challenge = useMemo(
    () => currentChallenge(categories ?? [], activeIds),
    [categories, activeIds],
  )
  // Chosen ones outlast the awards that tell of them, as while somebody else has used the phone.
  const areUnknown =
    useAchievementsStore(s => areAwardsMissing(deviceType, s)) && activeIds.length > 0
  const notThere = useSharedText(
    'challengesNotThere',
    'Your challenges cannot be shown right now. Please come back a little later.',
  )
  // RecentAwards draws whatever it gets, so the limit of three is kept here.
  const recent = useMemo(() => earnedAwards(awardsOf(categories ?? [])).slice(0, 3), [categories])
  // True only while a screen that has just opened waits for awards; later refreshes go on without
  // the veil.
  const isBusy = useFreshAwards(deviceType, source)
  // No message while the request is still running, else people would read that their challenges
  // cannot be shown just before they appear.
  const whyNone = isBusy ? undefined : notThere

  const content = useContent(FETCH_ALL_ACHIEVEMENTS_WIDGET_COMPONENTS, source)
  const texts = widgetTexts(content)
  // Undefined while the content is loading and also where it has no such entry. The effect below
  // then passes an empty list.
  const beginning = content.status === 'ready' ? content.entries.beginning?.challenges : undefined
  // Runs again whenever the content brings another list. That is harmless, because beginChallenges
  // sets the challenges once and leaves a person's own choice alone.
  useEffect(() => {
    // Entries without an award_id vanish, since flatMap flattens their empty array, and repeated
    // ids count once. The order stays, which matters because currentChallenge takes the first that
    // fits: a, none, a, b becomes a, b.
    const ids = new Set((beginning ?? []).flatMap(it => it.award_id ?? []))
    // Nothing waits for this promise, so a failure has to be caught here. It is only logged, and
    // the widget stays usable without the common challenges.
    beginChallenges([...ids]).catch((error: unknown) =>
      Logger.warn(`Failed to initialize active challenges: ${describeError(error).message}`),
    )
  }, [beginning])

  // The resolved device type and sub type go along, not the raw props, so the stack that opens is
  // about the same device as the widget.
  const openChallenges = (first: 'ACTIVE_CHALLENGE_EDIT' | 'ACTIVE_CHALLENGE_MANAGEMENT') =>
    useActiveChallengeRouteStore.open(navigation, first, { deviceType, deviceSubType })
  const openAward = (award: Award) => useAwardRouteStore.open(navigation, { award })
  const openAchievements = () =>
    useAchievementsRouteStore.open(navigation, { deviceType, deviceSubType })

  // The upper section holds either the current challenge or NoChallenge, whose text depends on
  // whether chosen ids exist that no award explains yet. The list of recent awards disappears
  // together with its header when it is empty, while the button to usage and awards stays. The
  // veil comes last because later siblings are drawn above earlier ones.
  return (
    <View style={styles.widget} {...accessibility('achievements-widget')}>
      <View style={styles.section}>
        <View style={styles.headerRow}>
          <Heading style={[styles.header, styles.beside]}>{texts.active_challenge_header}</Heading>
          <WidgetLink
            label="achievements-edit-challenges-btn"
            text={texts.edit_button_text}
            textStyle={styles.edit}
            onPress={() => openChallenges('ACTIVE_CHALLENGE_EDIT')}
          />
        </View>
        {challenge ? (
          <AwardCard
            award={challenge}
            deviceColors={deviceColors}
            onPress={() => openAward(challenge)}
          />
        ) : (
          <NoChallenge
            picture={
              deviceType === DeviceType.Corvessa
                ? texts.no_challenges_corvessa_imageConnection
                : texts.no_challenges_glisane_imageConnection
            }
            text={areUnknown ? whyNone : texts.no_challenges_text}
            linkText={texts.manage_challenges_button_text}
            onPress={() => openChallenges('ACTIVE_CHALLENGE_MANAGEMENT')}
          />
        )}
      </View>
      <View style={styles.rule} />
      <View style={styles.section}>
        {recent.length > 0 && (
          <>
            <Heading style={styles.header}>{texts.recently_earned_header}</Heading>
            <RecentAwards awards={recent} onPress={openAward} />
          </>
        )}
        <QVButton
          block
          variant="outlined"
          btnText={texts.usage_and_awards_button_text}
          btnAccessibilityLabel="usage-and-awards-btn"
          btnTextAccessibilityLabel="usage-and-awards-btn-text"
          onPress={openAchievements}
        />
      </View>
      {/* Covers the buttons while they have no texts. */}
      {(isBusy || content.status === 'loading') && <BusyVeil color={deviceColors.distractor} />}
    </View>
  )
}

/**
 * In headerRow the heading takes the room that the link leaves, so a long header wraps instead of
 * pushing the link out.
 */
const styles = StyleSheet.create({
  widget: { backgroundColor: colors.white },
  section: { gap: 12, padding: 16 },
  headerRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 16 },
  header: { ...textStyles.headlineSmall_H6, color: colors.primaryBlack },
  beside: { flex: 1 },
  edit: { ...textStyles.bodyMedium, color: colors.neutral80 },
  rule: { height: 1, marginHorizontal: 16, backgroundColor: colors.neutral30 },
})
