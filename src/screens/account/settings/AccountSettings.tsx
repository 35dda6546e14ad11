import { accessibility } from '@pelto/services/accessibility'
import { useContent } from '@pelto/services/content/useContent'
import { Logger } from '@pelto/services/logging/Logger'
import { colors, errorType } from '@qv/mobile-ui'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { AccountHeader } from '../AccountHeader'
import { AccountDetails } from './AccountDetails'
import { FETCH_ALL_ACCOUNT_SETTINGS, settingsView } from './accountSettingsPage'
import { useAccountSettingsStore } from './useAccountSettingsStore'

/** What the app knows about the signed-in person's account, to look at. */
export function AccountSettings() {
  const { accountData, isLoading, error, requestAccountData } = useAccountSettingsStore()
  const content = useContent(FETCH_ALL_ACCOUNT_SETTINGS, 'Account')
  const view = settingsView({ isLoading, error }, content)
  useEffect(() => void requestAccountData(), [requestAccountData])
  useEffect(() => {
    if (error) Logger.error('Failed to get account data: ', 'AccountSettings', error)
  }, [error])

  const page = content.status === 'ready' ? content.page : undefined
  const title = page?.title ?? (content.status === 'loading' ? '...' : '')
  return (
    <SafeAreaView
      edges={['top', 'bottom']}
      style={styles.page}
      {...accessibility('account-settings-container')}
    >
      <AccountHeader title={title} backLabel="back-btn" />
      {view === 'busy' && <PageBusy label="account-settings--loading-container" />}
      {view === 'contentError' && content.status === 'failed' && (
        <PageError label="account-settings-error-container" {...content} />
      )}
      {view === 'accountError' && (
        <PageError
          label="account-settings-error-container"
          errorCode={errorType.ERROR_404}
          refresh={requestAccountData}
        />
      )}
      {view === 'ready' && page && accountData && (
        <AccountDetails page={page} account={accountData} />
      )}
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
