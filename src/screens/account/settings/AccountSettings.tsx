import { useContent } from '@pelto/services/content/useContent'
import { Logger } from '@pelto/services/logging/Logger'
import { errorType } from '@qv/mobile-ui'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { useEffect } from 'react'
import { AccountHeader } from '../AccountHeader'
import { AccountDetails } from './AccountDetails'
import { FETCH_ALL_ACCOUNT_SETTINGS } from './accountSettingsPage'
import { useAccountSettingsStore } from './useAccountSettingsStore'

/** What the app knows about the signed-in person's account, to look at. */
export function AccountSettings() {
  const { accountData, isLoading, error, requestAccountData } = useAccountSettingsStore()
  const content = useContent(FETCH_ALL_ACCOUNT_SETTINGS, 'Account')
  useEffect(() => void requestAccountData(), [requestAccountData])
  useEffect(() => {
    if (error) Logger.error('Failed to get account data: ', 'AccountSettings', error)
  }, [error])

  const title = content.status === 'loading' ? '...' : content.page?.title
  return (
    <ContentPage
      label="account-settings-container"
      header={<AccountHeader title={title} backLabel="back-btn" />}
      content={content}
      isBusy={isLoading}
      busyLabel="account-settings--loading-container"
      errorLabel="account-settings-error-container"
    >
      {(page, { reloading }) => {
        if (error) {
          return (
            <PageError
              label="account-settings-error-container"
              errorCode={errorType.ERROR_404}
              refresh={requestAccountData}
            />
          )
        }
        const isReady = accountData && !isLoading && !reloading
        return isReady && <AccountDetails page={page} account={accountData} />
      }}
    </ContentPage>
  )
}
