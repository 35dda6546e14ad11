import { DrawerContent } from '@qv/common-consultation'
import { useContent } from '@qv/services/content/useContent'
import type { DrawerContentComponentProps } from '@react-navigation/drawer'
import { useReducer } from 'react'
import { FETCH_SKIN_DRAWER_DATA } from '../content/skinPages'
import { useSkinStore } from '../state/skinStore'

/** The menu at the side, which leads to each section and out of the consultation */
export function SkinDrawer(drawer: DrawerContentComponentProps) {
  const content = useContent(FETCH_SKIN_DRAWER_DATA, 'SkinConsultationNavigator')
  const texts = useSkinStore(s => s.skinFeatureData)
  const [, drawAgain] = useReducer((times: number) => times + 1, 0)
  return (
    <DrawerContent
      {...drawer}
      sectionData={content.page}
      localizationData={texts}
      setScreenRoute={drawAgain}
    />
  )
}
