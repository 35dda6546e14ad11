/*
 * Takes a device and a routine from the route, loads the page's texts and hands all of it to
 * `RoutineDetails` once the content is ready. Without a device or a routine it draws no details
 * and leads to the list of devices instead. The details are keyed by the routine's id, so another
 * routine on the same route starts with fresh state. Texts that were left empty are filled from
 * `detailsDefaults`.
 */
import { useRoutineReference } from '@qv/device-records/routines/useRoutineReference'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { RouteProp } from '@react-navigation/native'
import { useStoredDevice } from '../../devices/useStoredDevice'
import { useDevicesInstead } from '../../navigation/useDevicesInstead'
import type { RoutineRoutes } from '../routineRoutes'
import { RoutineDetails } from './RoutineDetails'
import { detailsDefaults, FETCH_ALL_ROUTINE_DETAILS } from './routineDetailsPage'

type Props = { route: RouteProp<RoutineRoutes, 'CORVESSA_ROUTINE_DETAILS'> }

/** One routine of a body device: what it is made of, and what can be done with it. */
export function CorvessaRoutineDetailsScreen({ route }: Props) {
  // Who comes by a link brings nothing along.
  const { device: given, routine, fromLumbra = false } = route.params ?? {}
  // The lookup may come back without a device, so the check below covers that case as well as a
  // route without parameters.
  const device = useStoredDevice(given)
  const content = useContent(FETCH_ALL_ROUTINE_DETAILS, 'CorvessaRoutineDetailsScreen')
  const isEmpty = !device || !routine
  // Hooks have to run in the same order on each render, so this one is given the condition and is
  // not called under it.
  useDevicesInstead(isEmpty)
  useRoutineReference()

  return (
    <ContentPage
      label="routine-details"
      header={
        <PeltoHeader
          title={content.page && (content.page.title || detailsDefaults.title)}
          left={<BackArrow />}
          right={<AccountAndCart />}
        />
      }
      content={content}
      busyLabel="routine-details-busy"
      errorLabel="routine-details-error"
    >
      {(page, { entries }) =>
        !isEmpty && (
          <RoutineDetails
            key={routine.id}
            given={routine}
            device={device}
            fromLumbra={fromLumbra}
            texts={withDefaults({ ...page, ...entries.common, ...entries.sounds }, detailsDefaults)}
          />
        )
      }
    </ContentPage>
  )
}
