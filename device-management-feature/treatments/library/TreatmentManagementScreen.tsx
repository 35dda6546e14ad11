/*
 * Draws the treatment library page for the device named in the route. The page texts come from a
 * content query and go through libraryTexts before TreatmentLibrary gets them, together with the
 * stored device and the occasion. The header makes its own fallback for the title, because it is
 * drawn outside the callback that receives the entries. The chosen tab and sort order live here,
 * and TreatmentLibrary reports changes back through onView.
 */
import { BackArrow, CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import type { RouteProp } from '@react-navigation/native'
import { useState } from 'react'
import { useStoredDevice } from '../../devices/useStoredDevice'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { useDeviceContent } from '../../page/useDeviceContent'
import { type LibraryView, TreatmentLibrary } from './TreatmentLibrary'
import {
  FETCH_ALL_TREATMENT_MANAGEMENT,
  libraryDefaults,
  libraryTexts,
} from './treatmentLibraryPage'

type Props = { route: RouteProp<DeviceRoutes, 'TREATMENT_MANAGEMENT'> }

/** The treatments for a facial device. */
export function TreatmentManagementScreen({ route }: Props) {
  // The route may come without params. Then isAdding and isModal are false and isInitialRoute is
  // undefined, which gives a back arrow and the account and cart buttons.
  const { device: given, isAdding = false, isModal = false, isInitialRoute } = route.params ?? {}
  const device = useStoredDevice(given)
  const content = useDeviceContent(FETCH_ALL_TREATMENT_MANAGEMENT, 'TreatmentManagementScreen')
  const [view, setView] = useState<LibraryView>({ tab: 'my_treatments', order: 'none' })

  return (
    <ContentPage
      label="treatment-library"
      header={
        <PeltoHeader
          title={content.page && (content.page.title || libraryDefaults.title)}
          left={isInitialRoute ? <CloseButton /> : <BackArrow />}
          right={isModal ? undefined : <AccountAndCart />}
        />
      }
      content={content}
      busyLabel="treatment-library-busy"
      errorLabel="treatment-library-error"
    >
      {(_, { entries }) => (
        <TreatmentLibrary
          device={device}
          occasion={{ isAdding, isModal }}
          view={view}
          onView={setView}
          texts={libraryTexts(entries)}
        />
      )}
    </ContentPage>
  )
}
