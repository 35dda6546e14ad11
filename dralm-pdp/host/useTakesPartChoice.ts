import { getCartInUse } from '@qv/services/cart/cartInUse'
import { isOnPlatform } from '@qv/services/configuration/commercePlatform'
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { useSyncExternalStore } from 'react'

/** All carts but that of the commerce platform know a set by its SKU alone. */
const takesPartChoice = () => getCartInUse().route === 'Checkout' && isOnPlatform()

function follow(tell: () => void) {
  const ends = [useFeatureFlagStore.subscribe(tell), useConfigurationStore.subscribe(tell)]
  return () => {
    for (const end of ends) end()
  }
}

/** Whether the cart in use takes what people choose within a set. It can change at any time. */
export const useTakesPartChoice = () => useSyncExternalStore(follow, takesPartChoice)
