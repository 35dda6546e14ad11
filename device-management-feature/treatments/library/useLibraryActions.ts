/*
 * Builds the handlers behind the library's cards and buttons: opening, running and editing a
 * treatment, marking a favourite, syncing the device and arranging its presets. Most of the work
 * lies in other hooks and stack openers; what is added here is the event log, the navigation
 * params and the case of no device. Card handlers pass through useSteady, while the other
 * functions are new on each render.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useLayoutEffect, useRef, useState } from 'react'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import type { DeviceRoutes } from '../../navigation/deviceRoutes'
import { openPresets, openTreatmentEditor } from '../openTreatmentStacks'
import type { PresetRoutes } from '../presets/presetRoutes'
import { useRunTreatment } from '../run/useRunTreatment'
import { useFavourites } from '../useFavourites'
import type { LibraryTexts } from './treatmentLibraryPage'
import { useSyncDevice } from './useSyncDevice'

/** What the library's buttons do. */
export function useLibraryActions(
  screen: string,
  device: Device | undefined,
  { isAdding, isModal }: DeviceRoutes['TREATMENT_MANAGEMENT'],
  texts: LibraryTexts,
) {
  const navigation = useNavigation<NavigationProp<PresetRoutes & ReactNavigation.RootParamList>>()
  const favourites = useFavourites({ screen, device, texts })
  const runTreatment = useRunTreatment(screen)
  const sync = useSyncDevice(screen, device, texts)
  // Read at the moment of the press, so the log gets the device's state as it is then. Without a
  // device it gives undefined.
  const live = () => device && getLiveDevice(device)

  const onCards = useSteady({
    open: treatment =>
      navigation.navigate('TREATMENT_DETAILS', {
        device,
        treatment,
        isAdding,
        isReadOnly: false,
        isModal,
        isInitialRoute: false,
      }),
    toggleFavorite: treatment => favourites.toggle(treatment),
    run(treatment) {
      // Without a device the press does nothing. The promise is not awaited, since a card has no
      // use for its outcome.
      if (device) void runTreatment(device, treatment)
    },
    edit(treatment) {
      logDeviceEvent('Device_Management_Edit_Treatment', screen, { treatment })
      openTreatmentEditor(navigation, { device, treatment })
    },
  })

  return {
    onCards,

    create() {
      logDeviceEvent('Device_Management_Create_Treatment', screen, {})
      openTreatmentEditor(navigation, { device })
    },

    // The call inside reaches the constant from useSyncDevice, not this method, because a method's
    // short form puts no name in its own scope.
    sync() {
      logDeviceEvent('Device_Management_Sync_Presets', screen, {}, live())
      sync()
    },

    arrangePresets(
      defaultTreatment: GlisaneTreatment,
      currentConfigurableTreatments: GlisaneTreatment[],
    ) {
      // Logged before the check below, so a press without a device is recorded too.
      logDeviceEvent('Device_Management_Edit_Presets', screen, {}, live())
      if (!device) return
      // Who chooses a treatment for the presets has come from them.
      if (isAdding) navigation.goBack()
      else openPresets(navigation, { device, defaultTreatment, currentConfigurableTreatments })
    },
  }
}

type CardActions = Record<
  'open' | 'toggleFavorite' | 'run' | 'edit',
  (treatment: GlisaneTreatment) => void
>

/** The same functions for as long as the page is there, so that no card is drawn anew for them. */
function useSteady(actions: CardActions): CardActions {
  const latest = useRef(actions)
  // There is no dependency list, so this runs after every render, and before the screen is
  // painted. A press then meets the actions with the current device, texts and params.
  useLayoutEffect(() => {
    latest.current = actions
  })
  // The initialiser runs once, which fixes the identity of the four functions. Each looks up
  // latest.current only when called; passing on latest.current.open itself would freeze the first
  // render's version.
  const [steady] = useState<CardActions>(() => ({
    open: treatment => latest.current.open(treatment),
    toggleFavorite: treatment => latest.current.toggleFavorite(treatment),
    run: treatment => latest.current.run(treatment),
    edit: treatment => latest.current.edit(treatment),
  }))
  return steady
}
