import { gql } from '@apollo/client'
import { contentQuery } from '@pelto/services/content/contentQuery'
import { useContent } from '@pelto/services/content/useContent'
import { ActivityIndicatorOverlay, Maintenance } from '@qv/mobile-ui'
import { ErrorScreen } from './ErrorScreen'

type MaintenancePageContent = { title: string; body: string; button_text: string }

export const DOWNTIME_PAGE_QUERY = contentQuery<{ result: MaintenancePageContent }>(gql`
  query maintenanceDowntime($locale: String!) {
    result: all_maintenance_downtime(locale: $locale, fallback_locale: true) {
      items {
        title
        body
        button_text
      }
    }
  }
`)

/** Holds the way while the app's services are down. */
export function MaintenanceScreen() {
  const content = useContent(DOWNTIME_PAGE_QUERY, 'MaintenanceScreen')
  if (content.status === 'loading') return <ActivityIndicatorOverlay />
  if (content.status === 'failed') return <ErrorScreen />
  return <Maintenance content={content.page} navRouteName="PreSignIn" />
}
