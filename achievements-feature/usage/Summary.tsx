import { getDeviceColors } from '@qv/device-management-feature/look/deviceColors'
import { PageTabs } from '@qv/device-management-feature/widgets/PageTabs'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { RefreshControl } from '@qv/platform/refreshControl'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { logEvent } from '../logEvent'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import type { SummaryTexts } from './summaryPage'
import { type ShownDays, ThirtyDayView } from './ThirtyDayView'
import { BodyUsageFigures, FacialUsageFigures } from './UsageFigures'
import { type Subject, useAchievementsSync } from './useAchievementsSync'

const tabEvents = {
  usage: 'Achievements_Usage_Tracking_Selected',
  awards: 'Achievements_Awards_Selected',
} as const

type Props = {
  device: AchievementsRoutes['SUMMARY']
  navigation: NativeStackNavigationProp<AchievementsRoutes, 'SUMMARY'>
  texts: SummaryTexts
}

export function Summary({ device, navigation, texts }: Props) {
  const { deviceType, deviceSubType } = device
  const { background, distractor } = getDeviceColors(deviceType, deviceSubType)
  const [tab, setTab] = useState<Subject>('usage')
  const { sync, refresh, isRefreshing } = useAchievementsSync(deviceType, distractor, texts)

  const open = useEffectEvent(() => void sync('usage'))
  useEffect(() => open(), [])

  function select(next: Subject) {
    logEvent(tabEvents[next], 'SummaryScreen')
    setTab(next)
    void sync(next)
  }

  function openDay(days: ShownDays) {
    logEvent('Achievements_Day_Selected', 'SummaryScreen', { date: days.date })
    navigation.navigate('DAY_OVERVIEW', { deviceType, deviceSubType, ...days })
  }

  const refreshControl = (
    <RefreshControl
      refreshing={isRefreshing}
      onRefresh={() => refresh(tab)}
      tintColor={distractor}
    />
  )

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
      {tab === 'usage' && (
        <ScrollView
          refreshControl={refreshControl}
          style={styles.page}
          contentContainerStyle={styles.content}
        >
          <View style={styles.card}>
            <ThirtyDayView {...device} texts={texts} onDay={openDay} />
            <View style={styles.divider} />
            {deviceType === DeviceType.Corvessa ? (
              <BodyUsageFigures deviceSubType={deviceSubType} texts={texts} />
            ) : (
              <FacialUsageFigures texts={texts} />
            )}
          </View>
        </ScrollView>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 16 },
  card: { backgroundColor: colors.white },
  divider: { height: 1, backgroundColor: colors.neutral30 },
})
