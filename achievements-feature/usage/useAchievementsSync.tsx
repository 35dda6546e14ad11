/*
 * Fetches usage and awards for one kind of device and reports on the fetching: a busy panel, a
 * refreshing flag and an alert on failure. A sync goes ahead only when the subject is not already
 * at work and its cache has expired, while a refresh expires the cache first. The answers are not
 * used here; only failures are handled. Two shared returns also read the data again, with no panel
 * and no alert.
 */
import { AccountErrorAlert } from '@qv/device-records/alerts/AccountErrorAlert'
import { useSharedReturns } from '@qv/device-records/runs/useSharedReturns'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { Distractor } from '@qv/mobile-ui/alerts/Distractor'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { ACHAccessTokenError } from '../accessToken'
import { awardsExpiryOf, useAchievementsStore } from '../achievementsStore'
import { getAwardCategories, getCorvessaUsageTracking, getUsageTracking } from '../usageService'
import type { SummaryTexts } from './summaryPage'

export type Subject = 'usage' | 'awards'

const screen = 'SummaryScreen'
/**
 * Reads the store at the moment of the call, without subscribing, so an expiry is current even
 * inside an older closure.
 */
const store = useAchievementsStore.getState
const isBody = (type: DeviceType) => type === DeviceType.Corvessa

/**
 * Holds all that differs between the two subjects, so the code below has no branches for fetching
 * one or the other. The text names are keys into the page's texts.
 */
const subjects = {
  usage: {
    name: 'syncUsageData',
    busyText: 'syncing_distractor_text',
    failedText: 'sync_failed_alert_message',
    // A time in milliseconds, as it is compared with Date.now().
    expiry: (type: DeviceType) =>
      isBody(type) ? store().corvessaUsageSummaryCacheExpiry : store().usageSummaryCacheExpiry,
    // 0 lies before any current time, so the next sync does not count the cache as fresh.
    expire: (type: DeviceType) => store().setUsageSummaryCacheExpiry(type, 0),
    ask: (type: DeviceType, language: string) =>
      isBody(type) ? getCorvessaUsageTracking(language) : getUsageTracking(language),
  },
  awards: {
    name: 'syncAwardsData',
    busyText: 'syncing_awards_distractor_text',
    failedText: 'awards_sync_failed_alert_message',
    expiry: (type: DeviceType) => awardsExpiryOf(type, store()),
    expire: (type: DeviceType) => store().setAwardCategoriesCacheExpiry(type, 0),
    ask: getAwardCategories,
  },
} as const

/**
 * Gets the use of a kind of device, or its awards, unless they are fresh. The two may be at work at
 * the same time: each has a busy panel of its own.
 */
export function useAchievementsSync(type: DeviceType, color: string, texts: SummaryTexts) {
  const navigation = useNavigation()
  const { show, showOne } = usePanels()
  // One Set for the life of the component, changed in place, so each render's closures see the
  // same guard. The busyWith state is a copy of it, made for drawing.
  const [atWork] = useState(() => new Set<Subject>())
  const [busyWith, setBusyWith] = useState<readonly Subject[]>([])
  const [isRefreshing, setRefreshing] = useState(false)

  // An answer may come when another page is on top, and going back would then close that page.
  const leave = () => {
    if (navigation.isFocused()) navigation.goBack()
  }

  // Starts the sign of work that fits and returns the function that ends it: a panel normally, the
  // refreshing flag when quiet.
  function begin(subject: Subject, isQuiet: boolean) {
    if (!isQuiet)
      return show(
        () => <Distractor color={color} message={texts[subjects[subject].busyText]} />,
        OverlayStyle.Transparent,
      )
    setRefreshing(true)
    return () => setRefreshing(false)
  }

  async function sync(subject: Subject, isQuiet = false): Promise<void> {
    const { expiry, ask } = subjects[subject]
    if (atWork.has(subject) || expiry(type) >= Date.now()) return
    // Marked before the first await, so a second call made right after this one is turned away.
    atWork.add(subject)
    // A new array each time, because React would not redraw for the same object.
    setBusyWith([...atWork])
    const end = begin(subject, isQuiet)
    // The error is wrapped in an object, so even a rejection with an undefined value counts as a
    // failure. Since the rejection is caught here, the clean-up below runs either way.
    const failure = await ask(type, getLocalization(LocalizationFormat.CONTENT_STACK)).then(
      () => undefined,
      (error: unknown) => ({ error }),
    )
    // Has to come before the alert, or its retry would find the subject still at work and do
    // nothing.
    atWork.delete(subject)
    setBusyWith([...atWork])
    end()
    if (failure) tell(failure.error, subject, () => sync(subject, isQuiet))
  }

  function tell(error: unknown, subject: Subject, retry: () => Promise<void>) {
    const { name, failedText } = subjects[subject]
    const isUnknown = error instanceof ACHAccessTokenError
    // Logged before the check for focus, so a failure is on record even if the person has left the
    // page.
    Logger.error(`Achievements:: ${isUnknown ? 'getAccessToken' : name} failed`, screen, error)
    // No alert over a page that the person has opened meanwhile
    if (!navigation.isFocused()) return
    // Closing this alert leaves the page when awards failed but stays on it when usage failed. The
    // retry keeps the quiet or visible manner of the first try.
    if (isUnknown)
      return showOne(answer => (
        <AccountErrorAlert
          onClosePress={answer(subject === 'awards' ? leave : undefined)}
          onNavigatePress={answer(leave)}
          onRetryPress={answer(retry)}
        />
      ))
    showOne(answer => (
      <CustomAlert
        style="error"
        title={texts.sync_failed_alert_title}
        message={texts[failedText]}
        onClosePress={answer()}
        buttons={[{ text: texts.retry_string, variant: 'outlined', onButtonPress: answer(retry) }]}
      />
    ))
  }

  /** Asks the service even if the last answer is fresh. */
  function refresh(subject: Subject) {
    // The order matters: with a fresh cache sync would return at once.
    subjects[subject].expire(type)
    void sync(subject, true)
  }

  /** Unseen: without an answer the page stays as it is. */
  const readAgain = (subject: Subject) =>
    void subjects[subject]
      .ask(type, getLocalization(LocalizationFormat.CONTENT_STACK))
      .catch(error =>
        Logger.warn(`Achievements:: ${subject} not read again: ${describeError(error).message}`),
      )
  // The key names subject and kind of device, which keeps the two registrations apart.
  useSharedReturns(`usage of ${type}`, () => readAgain('usage'))
  useSharedReturns(`awards of ${type}`, () => readAgain('awards'))

  return { sync, refresh, isRefreshing, busyWith }
}
