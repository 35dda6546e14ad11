/*
 * Connects the buttons of the treatment details page with navigation, favourites, deletion and
 * running. Deletion and favourites come from hooks that get the same screen name, device and
 * texts, and the returned handlers call them at the press. Adding to a device ends in
 * `chooseColor`, either at once or as the step handed to the favourites.
 */
import type { Device } from '@qv/device-records/devices/Device'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import { isMyTreatment } from '@qv/device-records/treatments/treatmentStores'
import { isAtWork } from '@qv/mobile-ui/alerts/usePanels'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { openColorSelect, openPresets, openTreatmentEditor } from '../openTreatmentStacks'
import type { PresetRoutes } from '../presets/presetRoutes'
import { useRunTreatment } from '../run/useRunTreatment'
import { useFavourites } from '../useFavourites'
import type { Occasion } from './treatmentControls'
import type { DetailsTexts } from './treatmentDetailsPage'
import { useDeleteTreatment } from './useDeleteTreatment'

const screen = 'TreatmentDetailsScreen'

/** What the page's buttons do with its treatment. */
export function useTreatmentActions(
  treatment: GlisaneTreatment,
  { device, isAdding }: Occasion,
  texts: DetailsTexts,
) {
  const navigation = useNavigation<NavigationProp<PresetRoutes & ReactNavigation.RootParamList>>()
  const favourites = useFavourites({ screen, device, texts })
  const runTreatment = useRunTreatment(screen)
  const leave = () => {
    // The service may answer a deletion late. If the person has moved on by then, going back would
    // close some other page.
    if (navigation.isFocused()) navigation.goBack()
  }
  const askToDelete = useDeleteTreatment({ screen, device, texts, leave })
  // Looked up at each press, so the log gets the device as it is then and not as it was at the
  // last render.
  const live = () => device && getLiveDevice(device)

  /** Goes on to the colour in which the device is to show the treatment. */
  function chooseColor() {
    if (!device) return
    // While adding, the colour page is a further page of the presets flow, hence `isInitialRoute:
    // false`.
    if (isAdding)
      navigation.navigate('DEVICE_TREATMENT_COLOR_SELECT', {
        isInitialRoute: false,
        device,
        treatment,
      })
    else openColorSelect(navigation, { device, treatment })
  }

  return {
    toggleFavorite: () => favourites.toggle(treatment),

    edit() {
      // An edited treatment would be saved again after it was deleted.
      if (isAtWork()) return
      logDeviceEvent('Device_Management_Edit_Treatment', screen, { treatment })
      openTreatmentEditor(navigation, { device, treatment })
    },

    askToDelete() {
      // The press does nothing while the favourites hold this treatment.
      if (!favourites.isHeld(treatment)) askToDelete(treatment)
    },

    /** A device keeps only what is among the person's own treatments. */
    addToDevice() {
      logDeviceEvent('DM_Add_Treatment_To_Device', screen, { treatment }, live())
      if (isMyTreatment(treatment.id)) chooseColor()
      else favourites.add(treatment, chooseColor)
    },

    takeOff(from: Device) {
      logDeviceEvent('DM_Remove_Treatment_From_Device', screen, { treatment }, live())
      // Nothing is removed here: the presets page receives the treatment to remove. `from` is the
      // device to take it off, while the log gets the page's own device.
      openPresets(navigation, { device: from, treatmentToRemove: treatment })
    },

    start() {
      const liveDevice = live()
      // Without a device or its live state, the press neither logs nor runs anything.
      if (!device || !liveDevice) return
      logDeviceEvent('Device_Management_Run_Treatment', screen, { treatment }, liveDevice)
      void runTreatment(device, treatment)
    },
  }
}
