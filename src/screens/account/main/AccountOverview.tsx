/*
 * Lays out the account screen for visitors and signed-in people alike, with the presence of `user`
 * deciding which parts appear. Without a user, the sign-in prompt stands above the scroll area;
 * with one, the card and the sign-out button frame the options inside it. The wording mostly comes
 * from the page content, while the sign-out text and the act itself are handed in by the caller.
 */
import { QVButton } from '@qv/mobile-ui'
import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { FailureMessage } from '@qv/mobile-ui/page/FailureMessage'
import { accessibility } from '@qv/services/accessibility'
import type { AuthUser } from '@qv/services/signIn/authStore'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { AccountPage } from './accountPage'
import { OptionList } from './OptionList'
import { UserCard } from './UserCard'
import { VersionLines } from './VersionLines'

type Props = {
  page: AccountPage
  user: AuthUser | undefined
  signOutText: string
  /** Takes the route that is open afterwards. */
  logout: (nextRoute: string) => void
  logoutFailed: boolean
}

/**
 * The failure message sits in the signed-in branch, so it shows only while `user` is still set. A
 * page without an option list gives an empty list, and one without a sign-out route leads to
 * SplashScreen.
 */
export const AccountOverview = ({ page, user, signOutText, logout, logoutFailed }: Props) => (
  <View style={styles.body} {...accessibility('account-info-options')}>
    {!user && (
      <PageSignInPrompt
        label="account"
        message={page.sign_in_message}
        signUpLabel={page.sign_up_label}
        signInLabel={page.sign_in_label}
      />
    )}
    <ScrollView style={styles.body} {...accessibility('account-scroll-view')}>
      {user && (
        <UserCard
          user={user}
          picture={page.account_default_imageConnection}
          idLabel={page.account_id_label}
        />
      )}
      <OptionList options={page.option_list ?? []} isSignedIn={Boolean(user)} />
      {user && (
        <View style={styles.signOut}>
          {logoutFailed && <FailureMessage />}
          <QVButton
            variant="outlined"
            disableAutoCapitalize
            btnText={signOutText}
            btnTextStyles={styles.signOutLabel}
            btnAccessibilityLabel="sign-out-btn"
            btnTextAccessibilityLabel="sign-out-txt"
            onPress={() => logout(page.sign_out_reference || 'SplashScreen')}
          />
        </View>
      )}
    </ScrollView>
    <VersionLines label={page.app_label} poweredBy={page.app_powered_by} />
  </View>
)

/**
 * `body` serves the outer view and the scroll view, so the version lines stay at the bottom while
 * the options scroll.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
  signOut: { marginVertical: 24, marginHorizontal: 20 },
  signOutLabel: { textTransform: 'uppercase' },
})
