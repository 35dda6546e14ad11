import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useAuthStore } from '@qv/services/signIn/authStore'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { StyleSheet, View } from 'react-native'
import { AccountFrame } from '../AccountFrame'
import type { AccountRoutes } from '../AccountNavigation'
import { SignInForAccount, useHeldWhileAway, useIsAway } from '../MembersOnly'
import { AccountForm } from './AccountForm'
import { texts } from './texts'

type Props = NativeStackScreenProps<AccountRoutes, 'AccountInformation'>

/** Where people see and change their password, names, address and gender. */
export function AccountInformation({ route }: Props) {
  const isToggled = useFeatureFlagStore(s => s.isEnabled(toggles.commercePlatform))
  const isActive = useConfigurationStore(s => s.configurations.MARALT_ACTIVE === true)
  const isAway = useIsAway()
  const account = useHeldWhileAway(
    useAuthStore(({ user }) => user && `account ${user.user_profile?.sapId}`),
  )
  const isCommerce = isToggled && isActive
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
