/*
 * Shows one day of use of a device, with a selector to move between days and a card for each log.
 * The day is local state, and the logs are picked from the achievements store for that day at each
 * render, so a change of either redraws the list. The device type decides whether treatments or
 * routines and sessions are listed. Pressing a card logs an event and pushes the matching summary
 * screen, which gets the log itself in its params.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { MarketCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useAchievementsStore } from '../achievementsStore'
import { logEvent } from '../logEvent'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import { CorvessaUsageLogCard } from './CorvessaUsageLogCard'
import { DaySelector } from './DaySelector'
import {
  bodyUseOf,
  type CorvessaUsageItem,
  type TreatmentLogCardItem,
  treatmentsOf,
} from './dayLogs'
import { dayTexts, FETCH_ALL_ACHIEVEMENTS_DAY_OVERVIEW_PAGES } from './dayOverviewPage'
import { LogList } from './LogList'
import { TreatmentLogCard } from './TreatmentLogCard'

const screen = 'DayOverviewScreen'

/** What a person did with a device on one day. Only the titles wait for the CMS. */
export function DayOverviewScreen({
  navigation,
  route,
}: NativeStackScreenProps<AchievementsRoutes, 'DAY_OVERVIEW'>) {
  const { deviceType, deviceSubType, date, minDate, maxDate } = route.params
  const content = useContent(FETCH_ALL_ACHIEVEMENTS_DAY_OVERVIEW_PAGES, screen)
  // Undefined titles are limited to loading. After a failure `dayTexts` still provides the texts
  // from whatever page there is.
  const page = content.status === 'loading' ? undefined : dayTexts(content.page)
  // While a summary is undefined, the list below gets undefined logs rather than an empty list. It
  // can thus tell "not known yet" from "nothing done on this day".
  const usage = useAchievementsStore(s => s.usageSummary)
  const bodyUsage = useAchievementsStore(s => s.corvessaUsageSummary)
  // The route's date is just the starting value. From then on the selector changes the day, and
  // the route's params stay as they were.
  const [day, setDay] = useState(date)
  const deviceColors = getDeviceColors(deviceType, deviceSubType)
  // Runs on the first show and after each change of day, not on other redraws.
  useEffect(() => Logger.info(`currentDate: ${day}`), [day])

  function changeDay(next: string) {
    logEvent('Achievements_Day_Selected', screen, { date: next })
    setDay(next)
  }

  // The treatment's summary is given no date, unlike the two screens for the body device.
  function openTreatment({ treatmentLog }: TreatmentLogCardItem) {
    logEvent('Achievements_Treatment_Log_Selected', screen, { treatmentLog })
    navigation.push('TREATMENT_SUMMARY', { treatmentLog })
  }

  // An item stands for a routine or for the day's sessions outside of one, and the routine is
  // checked first, just as the card does when it is drawn. Both screens get `day`, the day now
  // shown, and not the date the route was opened with.
  function openBodyUse({ routineLog, offlineSessionLogs }: CorvessaUsageItem) {
    if (routineLog) {
      logEvent('Achievements_Routine_Log_Selected', screen, { routineLog })
      navigation.push('ROUTINE_SUMMARY', { deviceSubType, date: day, routineLog })
      return
    }
    logEvent('Achievements_Offline_Session_Logs_Selected', screen, { offlineSessionLogs })
    navigation.push('OFFLINE_SESSIONS_SUMMARY', {
      deviceSubType,
      date: day,
      sessionLogs: offlineSessionLogs,
    })
  }

  // Passed to the list as its header, or drawn alone for a device that is neither of the two
  // kinds.
  const selector = (
    <DaySelector
      title={page?.date_selector_header}
      day={day}
      minDate={minDate}
      maxDate={maxDate}
      onDay={changeDay}
    />
  )

  // The three conditions below exclude each other, so the selector appears once whatever the
  // device type is.
  return (
    <SafeArea edges={['top', 'bottom']} style={styles.page} {...accessibility('day-overview')}>
      <PeltoHeader title={page?.title} left={<BackArrow />} right={<MarketCart inEveryMarket />} />
      {deviceType === DeviceType.Glisane && (
        <LogList
          header={selector}
          title={page?.treatments_header}
          logs={usage && treatmentsOf(day, usage)}
          draw={item => <TreatmentLogCard {...item} onPress={() => openTreatment(item)} />}
          color={deviceColors.background}
        />
      )}
      {deviceType === DeviceType.Corvessa && (
        <LogList
          header={selector}
          title={page?.corvessa_usage_header}
          logs={bodyUsage && bodyUseOf(day, bodyUsage)}
          draw={item => (
            <CorvessaUsageLogCard
              {...item}
              deviceColors={deviceColors}
              onPress={() => openBodyUse(item)}
            />
          )}
          color={deviceColors.background}
        />
      )}
      {deviceType !== DeviceType.Glisane && deviceType !== DeviceType.Corvessa && selector}
    </SafeArea>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
