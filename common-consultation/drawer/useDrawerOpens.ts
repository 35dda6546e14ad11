import type { DrawerNavigationProp } from '@react-navigation/drawer'
import { type ParamListBase, useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'

/**
 * Says of the page in view whether the menu can be drawn in over it. Pages that say nothing leave it
 * as it was. Where there is none (`hasMenu` is false), an iPhone's swipe from the same edge leaves the
 * whole consultation.
 */
export function useDrawerOpens(opens: boolean, hasMenu = true) {
  const drawer = useNavigation().getParent<DrawerNavigationProp<ParamListBase> | undefined>()
  useFocusEffect(
    useCallback(() => {
      drawer?.setOptions({ swipeEnabled: opens })
      drawer?.getParent()?.setOptions({ gestureEnabled: !hasMenu })
      if (!opens) drawer?.closeDrawer()
    }, [drawer, opens, hasMenu]),
  )
}
