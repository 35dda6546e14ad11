/*
 * Gathers what the consultation needs from the stored texts, the sign-in store and the ways in,
 * and hands it to the page stack as one `data` object. The hook that fetches the texts also puts
 * them in the store, and the title and sections are read from there. Failed texts or a failed sync
 * put an error page in place of the stack, whereas syncing and signing in only add a busy page
 * beside it, so the stack stays mounted.
 */
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'
import { displayName } from '@qv/services/signIn/displayName'
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useConsultationStore } from '../store/consultationStore'
import { ErrorScreen } from '../widgets/ErrorScreen'
import { BusyPage } from './BusyPage'
import { buildSections } from './sectionTable'
import { useCommonStrings } from './useCommonStrings'
import { useSync } from './useSync'
import { useWaysIn } from './useWaysIn'
import { ZephlinMeRoot } from './ZephlinMeRoot'

const id = 'skin_consultation'

/** The profile consultation, with the answers of whoever is here */
export function SkinConsultationNavigator() {
  const strings = useCommonStrings(id)
  // Without the texts there are defaults, so their failure takes nobody out of an open section.
  const [hasBegun, setHasBegun] = useState(false)
  const sync = useSync(id)
  // Whoever had to sign in again has seen what it is about.
  const returns = useBrokenSession(s => s.returns)
  const { isSigningIn, ...waysIn } = useWaysIn()
  const texts = useConsultationStore(s => s.commonStrings)
  const sections = useMemo(() => buildSections(texts), [texts])
  const profileName = useAuthStore(({ user }) => (user ? displayName(user) : ''))
  const sapId = useAuthStore(s => s.user?.user_profile?.sapId)
  const title = texts.skinConsultationTitle || 'Skin Consultation'

  const hasNoTexts = strings.status === 'failed' && !strings.reloading && !hasBegun
  // Texts go first: while they are missing, the button fetches them, and a failed sync gets its
  // turn afterwards. Unlike the texts, a failed sync also replaces the pages of a section that has
  // begun.
  const retry = hasNoTexts ? strings.refresh : sync.retry
  if (retry) return <ErrorScreen title={title} errorCode={404} refetch={retry} />
  // When `departures` goes from 0 to 1, the key changes and React mounts the stack anew, so no
  // page keeps what the last person left in it. `hasBegun` is held out here and outlasts that.
  return (
    <View style={styles.page}>
      <ZephlinMeRoot
        key={`${sync.departures} ${returns}`}
        hasTexts={hasBegun || strings.status === 'ready'}
        onBegin={() => setHasBegun(true)}
        data={{ id, title, sections, profileName, sapId, ...waysIn }}
      />
      {(sync.isSyncing || isSigningIn) && <BusyPage />}
      <QVToast />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
