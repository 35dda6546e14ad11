/*
 * Loads the entries of the side menu and hands them to the shared drawer, together with the texts
 * from the wellness store.
 */
import { DrawerContent } from '@qv/common-consultation'
import { useContent } from '@qv/services/content/useContent'
import { useRetryWhen } from '@qv/services/content/useRetryWhen'
import { type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer'
import { useReducer } from 'react'
import { FETCH_WELLNESS_DRAWER_DATA } from '../content/wellnessPages'
import { useWellnessStore } from '../state/wellnessStore'

/** The menu at the side, which leads to each section and out of the consultation */
export function WellnessDrawer(drawer: DrawerContentComponentProps) {
  const content = useContent(FETCH_WELLNESS_DRAWER_DATA, 'WellnessConsultation')
  // Opening the drawer is the moment to ask again for content that did not load.
  useRetryWhen(useDrawerStatus() === 'open', content)
  const texts = useWellnessStore(s => s.wellnessLocalization)
  // The number itself is unused; counting up only makes this component render again.
  const [, drawAgain] = useReducer((times: number) => times + 1, 0)
  return (
    <DrawerContent
      {...drawer}
      sectionData={content.status === 'ready' ? content.entries.all_wellness_drawwer : undefined}
      localizationData={texts}
      setScreenRoute={drawAgain}
    />
  )
}
