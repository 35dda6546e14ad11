import { useSharedText } from '@qv/services/cms/useSharedText'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useAuthStore } from '@qv/services/signIn/authStore'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AccountFrame } from '../AccountFrame'
import type { AccountRoutes } from '../AccountNavigation'
import { SignInForAccount, useIsAway } from '../MembersOnly'
import { AccountForm } from './AccountForm'
import { texts } from './texts'

type Props = NativeStackScreenProps<AccountRoutes, 'AccountInformation'>

/** Whose account is open. It stays theirs while the provider has signed them out: they may be back. */
function useOpenAccount() {
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  const isMember = useAuthStore(s => Boolean(s.user))
  const isAway = useIsAway()
  const now = isMember ? `account ${accountNumber}` : undefined
  const [account, setAccount] = useState(now)
  if (!isAway && account !== now) setAccount(now)
  return { account, isAway }
}

/** Where people see and change their password, names, address and gender. */
export function AccountInformation({ route }: Props) {
  const isToggled = useFeatureFlagStore(s => s.isEnabled(toggles.commercePlatform))
  const isActive = useConfigurationStore(s => s.configurations.MARALT_ACTIVE === true)
  const { account, isAway } = useOpenAccount()
  const isCommerce = isToggled && isActive
  const again = useSharedText(
    'begunAfterSignIn',
    'Your sign-in has run out. Once you’re back, you can go on here where you left off.',
  )
  return (
    <AccountFrame title={route.params?.screenTitle || texts.accountSettings} backLabel="back-btn">
      {account && (
        <View style={isAway ? styles.hidden : styles.form}>
          <AccountForm key={`${isCommerce} ${account}`} isCommerce={isCommerce} isAway={isAway} />
        </View>
      )}
      {(isAway || !account) && <SignInForAccount again={account && again} />}
    </AccountFrame>
  )
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  /** What was typed is still there once its owner is back. */
  hidden: { display: 'none' },
})
