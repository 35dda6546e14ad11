/*
 * Loads the texts of the maintenance page and shows them, with an error view that can retry if
 * loading fails. The spinner is independent of the other two views, so during a reload it can lie
 * over either.
 */
import { ActivityIndicatorOverlay, Maintenance } from '@qv/mobile-ui'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { ErrorScreen } from './ErrorScreen'

export const DOWNTIME_PAGE_QUERY = contentQuery(
  'maintenanceDowntime',
  {
    result: from('all_maintenance_downtime', {
      title: text,
      body: text,
      button_text: text,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Fill in for title and body when the content lacks them; the button text has no default here.
 */
const defaults = { title: 'We’ll be right back', body: 'Pelto is down for maintenance.' }

/** Holds the way while the app's services are down. */
export function MaintenanceScreen() {
  const content = useContent(DOWNTIME_PAGE_QUERY, 'MaintenanceScreen')
  return (
    <>
      {(content.status === 'loading' || content.reloading) && <ActivityIndicatorOverlay />}
      {content.status === 'failed' && <ErrorScreen refresh={content.refresh} />}
      {content.status === 'ready' && (
        <Maintenance content={withDefaults(content.page, defaults)} navRouteName="PreSignIn" />
      )}
    </>
  )
}
