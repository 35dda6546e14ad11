import type { DrawerNavigationProp } from '@react-navigation/drawer'
import { type ParamListBase, useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback } from 'react'

/**
 * Says of the page in view whether the menu can be drawn in over it. Pages that say nothing leave it
 * as it was.
 */
export function useDrawerOpens(opens: boolean) {
  const navigation = useNavigation()
  const drawer = navigation.getParent<DrawerNavigationProp<ParamListBase> | undefined>()
  useFocusEffect(
    useCallback(() => {
      drawer?.setOptions({ swipeEnabled: opens })
      if (!opens) drawer?.closeDrawer()
      // An iPhone's swipe from the same edge closes the whole consultation: only from its first page.
      const isFirst = navigation.getState()?.index === 0
      drawer?.getParent()?.setOptions({ gestureEnabled: !opens && isFirst })
    }, [navigation, drawer, opens]),
  )
}
