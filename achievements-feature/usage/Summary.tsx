/*
 * Shows the usage and the awards of one device in two tabs and decides when each is synced. The
 * tab in view is the subject of a sync: when the screen gains focus, on a hand-over, when a tab is
 * chosen and when the person pulls to refresh. What is drawn comes from the achievements store, so
 * it changes with the store and not with the promise that `sync` returns, which is dropped here.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { useHandOver } from '@qv/device-records/runs/useHandOver'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { PageFoot } from '@qv/mobile-ui/page/PageFoot'
import { PageTabs } from '@qv/mobile-ui/page/PageTabs'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { RefreshControl } from '@qv/platform/refreshControl'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useCallback, useEffectEvent, useMemo, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { awardsExpiryOf, useAchievementsStore } from '../achievementsStore'
import { logEvent } from '../logEvent'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { Award, AwardCategory } from '../records/Award'
import { AwardsOverview } from './AwardsOverview'
import { sortAwardCategories } from './awardsToEarn'
import type { SummaryTexts } from './summaryPage'
import { type ShownDays, ThirtyDayView } from './ThirtyDayView'
import { BodyUsageFigures, FacialUsageFigures } from './UsageFigures'
import { type Subject, useAchievementsSync } from './useAchievementsSync'

/**
 * Typed by its literal values; `select` looks up the event by tab, so a new tab needs an entry
 * here.
 */
const tabEvents = {
  usage: 'Achievements_Usage_Tracking_Selected',
  awards: 'Achievements_Awards_Selected',
} as const

const none: AwardCategory[] = []

/** Each kind of device has awards of its own. */
function useAwardCategories(type: DeviceType) {
  // Any type but these two yields undefined. A fresh `[]` returned here would be a new reference
  // at every read, which the store's hook takes for a change.
  const categories = useAchievementsStore(s => {
    if (type === DeviceType.Corvessa) return s.corvessaAwardCategories
    return type === DeviceType.Glisane ? s.awardCategories : undefined
  })
  // Sorted again only when the store holds another list, so the result stays the same reference
  // across other renders.
  return useMemo(() => sortAwardCategories(categories ?? none), [categories])
}

type Props = {
  device: AchievementsRoutes['SUMMARY']
  navigation: NativeStackNavigationProp<AchievementsRoutes, 'SUMMARY'>
  texts: SummaryTexts
}

export function Summary({ device, navigation, texts }: Props) {
  const { deviceType, deviceSubType, first = 'usage' } = device
  const deviceColors = getDeviceColors(deviceType, deviceSubType)
  const { background, distractor } = deviceColors
  const awardCategories = useAwardCategories(deviceType)
  // `first` counts at mount only; later changes to the route params do not move the tab.
  const [tab, setTab] = useState<Subject>(first)
  const { sync, refresh, isRefreshing, busyWith } = useAchievementsSync(
    deviceType,
    distractor,
    texts,
  )
  const hasAwards = awardCategories.length > 0
  // An expiry of 0 means that the awards have not come. This tells an empty list that was
  // received, shown as `noAwards`, from one that never arrived, shown as a failure with a retry
  // button.
  const haveAwardsCome = useAchievementsStore(s => awardsExpiryOf(deviceType, s) !== 0)
  const noAwards = useSharedText('noAwards', 'No awards yet')

  // A ref, because setting it must not cause a render.
  const hasOpened = useRef(false)
  // As an effect event this reads the current `tab` and `sync` although the callback below never
  // changes. The flag is set after the call, so the first focus passes `false` and later ones pass
  // `true`.
  const follow = useEffectEvent(() => {
    void sync(tab, hasOpened.current)
    hasOpened.current = true
  })
  // The empty list keeps the callback the same, so it runs on focus and not on a change of tab.
  // With `tab` in it, choosing a tab would sync twice, as `select` does so itself.
  useFocusEffect(useCallback(() => follow(), []))
  useHandOver(deviceType, () => void sync(tab, true))

  function select(next: Subject) {
    logEvent(tabEvents[next], 'SummaryScreen')
    setTab(next)
    // Takes `next`, since `tab` still holds the former value until the next render.
    void sync(next)
  }

  // `days` carries the chosen date and both ends of the 30 days, so the day screen gets its range
  // from here.
  function openDay(days: ShownDays) {
    logEvent('Achievements_Day_Selected', 'SummaryScreen', { date: days.date })
    navigation.navigate('DAY_OVERVIEW', { deviceType, deviceSubType, ...days })
  }

  function openAward(award: Award) {
    logEvent('Achievements_Award_Selected', 'SummaryScreen', { award })
    navigation.push('AWARD_DETAILS', { award })
  }

  function openAllAwards() {
    logEvent('Achievements_See_All_Selected', 'SummaryScreen')
    // Passes the sorted list as it stands at the press.
    navigation.push('AWARD_SUMMARY', { deviceType, deviceSubType, awardCategories })
  }

  // The awards tab has three states. With awards it shows the overview and the foot; with none
  // while 'awards' is in `busyWith` it shows neither, so no failure is claimed too early; with
  // none and no sync under way it shows the card. The foot sits outside the scroll view and
  // therefore stays in place while the awards scroll.
  return (
    <View style={[styles.page, { backgroundColor: background }]}>
      <PageTabs
        label="usage-summary-tab"
        tabs={[
          { tab: 'usage', label: texts.usage_tracker_tab_title },
          { tab: 'awards', label: texts.awards_tab_title },
        ]}
        selected={tab}
        onSelect={select}
      />
      <ScrollView
        // A scroll view for each tab, so that one does not open where the other was scrolled to
        key={tab}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={() => refresh(tab)}
            tintColor={distractor}
          />
        }
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {tab === 'usage' && (
          <View style={styles.card}>
            <ThirtyDayView {...device} texts={texts} onDay={openDay} />
            <View style={styles.divider} />
            {deviceType === DeviceType.Corvessa ? (
              <BodyUsageFigures deviceSubType={deviceSubType} texts={texts} />
            ) : (
              <FacialUsageFigures texts={texts} />
            )}
          </View>
        )}
        {tab === 'awards' && hasAwards && (
          <AwardsOverview
            awardCategories={awardCategories}
            deviceColors={deviceColors}
            texts={texts}
            onAward={openAward}
          />
        )}
        {tab === 'awards' && !hasAwards && !busyWith.includes('awards') && (
          <View style={[styles.card, styles.noAwards]}>
            <Text style={styles.noAwardsText}>
              {haveAwardsCome ? noAwards : texts.awards_sync_failed_alert_message}
            </Text>
            {!haveAwardsCome && (
              <QVButton
                block
                btnText={texts.retry_string}
                btnAccessibilityLabel="usage-summary-awards-retry-btn"
                onPress={() => refresh('awards')}
              />
            )}
          </View>
        )}
      </ScrollView>
      {tab === 'awards' && hasAwards && (
        <PageFoot>
          <QVButton
            block
            variant="outlined"
            btnText={texts.see_all_awards_button_text}
            btnAccessibilityLabel="see-all-achievments-btn"
            btnTextAccessibilityLabel="see-all-acheivments-text"
            onPress={openAllAwards}
          />
        </PageFoot>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16 },
  card: { backgroundColor: colors.white },
  noAwards: { gap: 20, padding: 20 },
  noAwardsText: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.primaryBlack },
  divider: { height: 1, backgroundColor: colors.neutral30 },
})
