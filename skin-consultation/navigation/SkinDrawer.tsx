/*
 * Fills the side menu with the loaded sections and the texts in the store. When the menu sets a
 * route, unsaved changes of the section in view are given up, unless they are just being saved.
 */
import { DrawerContent } from '@qv/common-consultation'
import { useContent } from '@qv/services/content/useContent'
import type { DrawerContentComponentProps } from '@react-navigation/drawer'
import { useReducer } from 'react'
import { FETCH_SKIN_DRAWER_DATA } from '../content/skinPages'
import { giveUpChanges, skinAnswers } from '../sections/skinAnswers'
import { sectionOf } from '../sections/skinSections'
import { useSkinStore } from '../state/skinStore'

/** The menu at the side, which leads to each section and out of the consultation */
export function SkinDrawer(drawer: DrawerContentComponentProps) {
  const content = useContent(FETCH_SKIN_DRAWER_DATA, 'SkinConsultationNavigator')
  const texts = useSkinStore(s => s.skinFeatureData)
  const [, drawAgain] = useReducer((times: number) => times + 1, 0)
  // The nested state can be missing before the inner stack has one. The name is then undefined,
  // and so no page is taken to be in view.
  const pageInView = drawer.state.routes[0]?.state?.routes.at(-1)?.name
  const sectionInView = sectionOf(pageInView)
  return (
    <DrawerContent
      {...drawer}
      sectionData={content.page}
      localizationData={texts}
      setScreenRoute={() => {
        // What is being saved is not lost.
        if (sectionInView && !skinAnswers.isBeingSaved(sectionInView)) giveUpChanges(sectionInView)
        // The counter differs after every call, so React draws the menu again even if no store
        // value or content has changed.
        drawAgain()
      }}
    />
  )
}
