/*
 * Frames the account page and decides between the form and the sign-in prompt. Without an account
 * there is just the prompt. While the owner is away the form stays mounted but hidden next to the
 * prompt, because unmounting it would lose what was typed. The form's key joins the platform and
 * the account, so a change of either starts a new form with its own back-end and empty state.
 */
import { useIsOnPlatform } from '@qv/services/configuration/commercePlatform'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useIsOwnerAway } from '@qv/services/signIn/brokenSession'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { StyleSheet, View } from 'react-native'
import { AccountFrame } from '../AccountFrame'
import type { AccountRoutes } from '../AccountNavigation'
import { SignInForAccount } from '../MembersOnly'
import { useHeldWhileAway } from '../useHeldWhileAway'
import { AccountForm } from './AccountForm'
import { texts } from './texts'

type Props = NativeStackScreenProps<AccountRoutes, 'AccountInformation'>

/** Where people see and change their password, names, address and gender. */
export function AccountInformation({ route }: Props) {
  const isCommerce = useIsOnPlatform()
  const isAway = useIsOwnerAway()
  // Derived from the SAP id rather than from the user record itself, so a new record for the same
  // person gives the same string and does not remount the form.
  const account = useHeldWhileAway(
    useAuthStore(({ user }) => user && `account ${user.user_profile?.sapId}`),
  )
  return (
    <AccountFrame title={route.params?.screenTitle || texts.accountSettings} backLabel="back-btn">
      {account && (
        <View style={isAway ? styles.hidden : styles.form}>
          <AccountForm key={`${isCommerce} ${account}`} isCommerce={isCommerce} isAway={isAway} />
        </View>
      )}
      {(isAway || !account) && <SignInForAccount hasBegun={account !== undefined} />}
    </AccountFrame>
  )
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  /** What was typed is still there once its owner is back. */
  hidden: { display: 'none' },
})
