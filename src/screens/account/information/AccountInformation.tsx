import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useAuthStore } from '@qv/services/signIn/authStore'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { AccountFrame } from '../AccountFrame'
import type { AccountRoutes } from '../AccountNavigation'
import { MembersOnly } from '../MembersOnly'
import { AccountForm } from './AccountForm'
import { texts } from './texts'

type Props = NativeStackScreenProps<AccountRoutes, 'AccountInformation'>

/** Where people see and change their password, names, address and gender. */
export function AccountInformation({ route }: Props) {
  const isToggled = useFeatureFlagStore(s => s.isEnabled(toggles.commercePlatform))
  const isActive = useConfigurationStore(s => s.configurations.MARALT_ACTIVE === true)
  const accountNumber = useAuthStore(s => s.user?.user_profile?.sapId)
  const isCommerce = isToggled && isActive
  return (
    <AccountFrame title={route.params?.screenTitle || texts.accountSettings} backLabel="back-btn">
      <MembersOnly>
        <AccountForm key={`${isCommerce} ${accountNumber}`} isCommerce={isCommerce} />
      </MembersOnly>
    </AccountFrame>
  )
}
