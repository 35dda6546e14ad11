/*
 * Loads the words of the usage page and hands them to `Summary` along with the route params.
 * `Summary` mounts only once the texts exist, so its first sync waits for the content too.
 */
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { MarketCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { useContent } from '@qv/services/content/useContent'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import type { AchievementsRoutes } from '../navigation/achievementsRoutes'
import { Summary } from './Summary'
import { FETCH_ALL_ACHIEVEMENTS_SUMMARY_PAGES, summaryTexts } from './summaryPage'

/** How a person has used one kind of device, and the awards for it. */
export function SummaryScreen({
  navigation,
  route,
}: NativeStackScreenProps<AchievementsRoutes, 'SUMMARY'>) {
  const content = useContent(FETCH_ALL_ACHIEVEMENTS_SUMMARY_PAGES, 'SummaryScreen')
  // Until the status is 'ready' the header stands without a title. The check in the child function
  // covers the same time and gives `Summary` texts that are certain to be defined.
  const texts = content.status === 'ready' ? summaryTexts(content.entries) : undefined
  return (
    <ContentPage
      label="usage-summary"
      header={<PeltoHeader title={texts?.title} left={<BackArrow />} right={<MarketCart />} />}
      content={content}
      busyLabel="usage-summary-busy"
      errorLabel="usage-summary-error"
    >
      {() => texts && <Summary device={route.params} navigation={navigation} texts={texts} />}
    </ContentPage>
  )
}
