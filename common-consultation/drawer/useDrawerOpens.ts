import type { DrawerNavigationProp } from '@react-navigation/drawer'
import { type ParamListBase, useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'

/**
 * Says of the page in view whether the menu can be drawn in over it. Pages that say nothing leave it
 * as it was. Where it 'never' can, an iPhone's swipe from the same edge leaves the whole consultation.
 */
export function useDrawerOpens(opens: boolean | 'never') {
  const drawer = useNavigation().getParent<DrawerNavigationProp<ParamListBase> | undefined>()
  useFocusEffect(
    useCallback(() => {
      drawer?.setOptions({ swipeEnabled: opens === true })
      drawer?.getParent()?.setOptions({ gestureEnabled: opens === 'never' })
      if (opens !== true) drawer?.closeDrawer()
    }, [drawer, opens]),
  )
}
