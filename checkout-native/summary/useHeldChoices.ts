import { appState } from '@qv/platform/appState'
import { useEffect } from 'react'
import { useCheckoutStore } from '../services/order/checkoutStore'

/**
 * What stands on the summary when people leave the app counts when they are back, also where nobody has
 * chosen it: meanwhile another phone may remove it, or make another one the default.
 */
export function useHeldChoices() {
  useEffect(() => {
    const { holdChoices, letChoicesGo } = useCheckoutStore.getState()
    const changes = appState.onChange(state => {
      if (state !== 'active') holdChoices()
    })
    return () => {
      changes.remove()
      letChoicesGo()
    }
  }, [])
}
