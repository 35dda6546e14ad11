import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'

/**
 * Calls `load`, which must be stable and handle its own failures, whenever the screen comes to the
 * front. It returns nothing where there is nothing to wait for. True while an answer is on its way.
 */
export function useLoadOnFocus(load: () => Promise<void> | undefined) {
  const [isBusy, setBusy] = useState(false)
  useFocusEffect(
    useCallback(() => {
      const loading = load()
      if (!loading) return
      let isThere = true
      setBusy(true)
      void loading.finally(() => isThere && setBusy(false))
      return () => {
        isThere = false
        setBusy(false)
      }
    }, [load]),
  )
  return isBusy
}
