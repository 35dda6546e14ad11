import { useFeatureFlagStore } from '../featureToggles/featureFlagStore'
import { toggles } from '../featureToggles/toggles'
import { getConfigurations, useConfigurationStore } from './configurationStore'

/** Whether the market keeps carts, accounts and sign-ups on the commerce platform */
export const isOnPlatform = () =>
  Boolean(getConfigurations().MARALT_ACTIVE) &&
  useFeatureFlagStore.getState().isEnabled(toggles.commercePlatform)

/** The same for what is on the screen */
export function useIsOnPlatform(): boolean {
  const isActive = useConfigurationStore(s => Boolean(s.configurations.MARALT_ACTIVE))
  const isToggled = useFeatureFlagStore(s => s.isEnabled(toggles.commercePlatform))
  return isActive && isToggled
}
