/*
 * Joins two sources for the account page: the labels from the CMS and the person's data from the
 * settings store. Signing in starts the request for the data, and signing out empties the store.
 * Either source can fail, and ContentPage is handed a single state that covers both. The details
 * appear once the data is there and neither source is loading again.
 */
import { errorType } from '@qv/mobile-ui'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useReturns } from '@qv/services/useReturns'
import { useEffect } from 'react'
import { AccountHeader } from '../AccountHeader'
import { useReadsName } from '../information/followName'
import { MembersOnly } from '../MembersOnly'
import { AccountDetails } from './AccountDetails'
import { FETCH_ALL_ACCOUNT_SETTINGS } from './accountSettingsPage'
import { useAccountSettingsStore } from './useAccountSettingsStore'

/** What the app knows about the signed-in person's account, to look at. */
export function AccountSettings() {
  const { accountData, isLoading, error, requestAccountData, readAgain, setAccountData } =
    useAccountSettingsStore()
  // Reduced to a boolean so that the effect runs when someone signs in or out, not at each change
  // of the user object.
  const isSignedIn = useAuthStore(s => Boolean(s.user))
  const content = useContent(FETCH_ALL_ACCOUNT_SETTINGS, 'Account')
  useEffect(() => {
    if (isSignedIn) void requestAccountData()
    else setAccountData(undefined)
  }, [isSignedIn, requestAccountData, setAccountData])
  useReturns(() => void readAgain())
  useReadsName(accountData !== undefined)
  useEffect(() => {
    // Logged from an effect, so an error is reported when it changes and not at each render.
    if (error) Logger.error('Failed to get account data: ', 'AccountSettings', error)
  }, [error])

  const title = content.status === 'loading' ? '...' : content.page?.title
  // Has the shape of failed content, so an account error takes the same error page as missing
  // texts. It is used just while someone is signed in; otherwise the real content is passed on.
  const failure = {
    status: 'failed',
    errorCode: errorType.ERROR_404,
    reloading: false,
    // The data is always asked for again, the texts only if they failed too, so good texts aren't
    // reloaded.
    refresh() {
      void requestAccountData()
      if (content.status === 'failed') content.refresh()
    },
  } as const
  return (
    <ContentPage
      label="account-settings-container"
      header={<AccountHeader title={title} backLabel="back-btn" />}
      content={error && isSignedIn ? failure : content}
      isBusy={isLoading}
      busyLabel="account-settings--loading-container"
      errorLabel="account-settings-error-container"
    >
      {(page, { reloading }) => (
        <MembersOnly>
          {accountData && !isLoading && !reloading && (
            <AccountDetails page={page} account={accountData} />
          )}
        </MembersOnly>
      )}
    </ContentPage>
  )
}
