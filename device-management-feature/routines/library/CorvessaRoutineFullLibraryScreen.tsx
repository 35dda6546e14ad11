/*
 * Lists the routines held in the maker's store, sorted by kind, inside the frame that LibraryPage
 * gives. LibraryPage hands down the device and the texts, and FullLibrary reads the store itself.
 * Only when the store is empty does it ask for the routines, showing the busy or error state until
 * they are there.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { useService } from '@qv/services/http/useService'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import type { RouteProp } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'
import { initRoutineData } from '../../service/routines'
import type { RoutineRoutes } from '../routineRoutes'
import { LibraryPage } from './LibraryPage'
import { RoutineKinds } from './RoutineKinds'
import type { LibraryTexts } from './routineLibraryPage'
import { useLibraryActions } from './useLibraryActions'

type Props = { route: RouteProp<RoutineRoutes, 'CORVESSA_ROUTINE_FULL_LIBRARY'> }

/** All that the maker offers for the body. */
export const CorvessaRoutineFullLibraryScreen = ({ route }: Props) => (
  <LibraryPage
    label="routine-full-library"
    screen="CorvessaRoutineFullLibraryScreen"
    params={route.params}
  >
    {library => <FullLibrary {...library} />}
  </LibraryPage>
)

/**
 * Runs outside a render, so it reads the store with getState once the loading is done. FullLibrary
 * draws the list from its own subscription, not from this result.
 */
async function askForRoutines() {
  await initRoutineData(getLocalization(LocalizationFormat.CONTENT_STACK))
  return useOrvantaCorvessaRoutineStore.getState().orvantaRoutines
}

type LibraryProps = { device: Device; fromLumbra: boolean; texts: LibraryTexts }

function FullLibrary({ device, fromLumbra, texts }: LibraryProps) {
  const routines = useOrvantaCorvessaRoutineStore(s => s.orvantaRoutines)
  const isMissing = routines.length === 0
  // With routines in the store there is nothing to ask, but the hook must still be called in each
  // render, so it gets undefined in place of a function.
  const missing = useService('routines of the maker', isMissing ? askForRoutines : undefined)
  const actions = useLibraryActions(device, fromLumbra, texts)
  // The child gives null because a ready answer never gets into this branch. An answer that is
  // ready but empty goes on to the list, where each kind then shows its empty section.
  if (isMissing && missing.status !== 'ready')
    return (
      <PageBody
        content={missing}
        busyLabel="routine-full-library-busy"
        errorLabel="routine-full-library-error"
      >
        {() => null}
      </PageBody>
    )
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <RoutineKinds
        isDescribed
        device={device}
        routines={routines}
        actions={actions}
        texts={texts}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { paddingBottom: 24 } })
