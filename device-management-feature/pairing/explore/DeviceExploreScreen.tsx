/*
 * Lets a person look through some pages about a device that has just been paired, and turns the
 * button they press into navigation. The content query gives the page, `exploreViews` makes a list
 * of views from it, and the pager passes the pressed view's destination back to `choose`.
 * Destinations outside the pairing open in place of its stack, while closing, or a view without a
 * destination, leads to the device. Both ways out first check that the screen still has the focus.
 */
import { useAchievementsRouteStore } from '@qv/achievements-feature/navigation/routeStores'
import { useOrvantaTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { DeviceSubType, DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { inPlaceOfStack } from '@qv/services/navigation/inPlaceOfStack'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { logDeviceEvent } from '../../deviceLog'
import { getLiveDevice } from '../../devices/state/useLiveDevice'
import { openDeviceScreen } from '../../navigation/openDeviceScreen'
import { DevicePage } from '../../page/DevicePage'
import { useDeviceContent } from '../../page/useDeviceContent'
import { useDeviceManagementRouteStore } from '../../routeStores'
import type { PairingRoutes } from '../pairingRoutes'
import { defaultTitle, exploreViews, FETCH_ALL_DEVICE_EXPLORE } from './deviceExplorePage'
import { ExplorePager } from './ExplorePager'

const source = 'DeviceExploreScreen'

/** The first look around with a new device. */
export function DeviceExploreScreen({
  navigation,
  route,
}: NativeStackScreenProps<PairingRoutes, 'DEVICE_EXPLORE'>) {
  // The route may be opened without parameters. Then closing leads to the list of devices, and the
  // awards open for Glisane with an undefined subtype.
  const device = route.params?.device
  const content = useDeviceContent(FETCH_ALL_DEVICE_EXPLORE, source)
  const page = content.page ?? {}

  const log = (name: string, params: object = {}) =>
    logDeviceEvent(name, source, { ...params }, device && getLiveDevice(device))

  // Shared by the close button and by views that name no destination, such as the one shown when
  // there is no content.
  const openDevice = () => {
    if (device) openDeviceScreen(navigation, 'DEVICE_OVERVIEW', { device })
    else openDeviceScreen(navigation, 'MY_DEVICES')
  }

  const close = () => {
    // A second tap while the screen is already leaving ends here, so it is neither logged nor
    // navigated twice.
    if (!navigation.isFocused()) return
    log('Device_Management_Close')
    openDevice()
  }

  const inPlace = inPlaceOfStack(navigation)
  const { open } = useDeviceManagementRouteStore
  const asModal = { device, isModal: true, isInitialRoute: true }

  const openAwards = () =>
    useAchievementsRouteStore.open(inPlace, {
      deviceType: device?.deviceType ?? DeviceType.Glisane,
      deviceSubType: (device && getLiveDevice(device)?.subType) ?? DeviceSubType.Undefined,
      first: 'awards',
    })

  // Checks the two keywords first, then the awards, and takes what is left as the name of a route.
  // "TREATMENTS" thus opens `TREATMENT_MANAGEMENT`, while undefined or an empty text opens the
  // device. The awards need their own branch because their parameters go through a store.
  const choose = (destination: string | undefined) => {
    if (!navigation.isFocused()) return
    log('Device_Management_Explore', { navigation: destination })
    if (destination === 'TUTORIAL') {
      // Read at the moment of the press, so the screen does not render again when the treatments
      // change.
      const treatment = useOrvantaTreatmentStore.getState().orvantaDefaultTreatment
      open(inPlace, 'TREATMENT_DETAILS', { ...asModal, treatment })
    } else if (destination === 'TREATMENTS') open(inPlace, 'TREATMENT_MANAGEMENT', asModal)
    else if (destination === 'ACHIEVEMENTS_STACK') openAwards()
    else if (destination) inPlace.navigate(destination)
    else openDevice()
  }

  return (
    <DevicePage
      label="device-explore"
      title={page.title || defaultTitle}
      onClose={close}
      content={content}
      color={colors.white}
    >
      <ExplorePager views={exploreViews(page)} onChoose={choose} />
    </DevicePage>
  )
}
