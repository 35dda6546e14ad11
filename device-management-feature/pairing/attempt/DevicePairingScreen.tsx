/*
 * Shows one pairing attempt from connecting to naming. The attempt itself lives in the object from
 * `createPairing`, whose store gives the phase; the phase in turn picks the texts, picture, note
 * and foot button. Pairing starts only once the content is ready, asks the person through panels,
 * and can be retried after a failure, by hand or by the screen itself. Leaving the screen closes
 * the attempt, while finishing passes the named device on to the next screen.
 */
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { RefreshIcon } from '@qv/mobile-ui/icons/arrowIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { backKey } from '@qv/platform/backKey'
import { DeviceType } from '@qv/qde-engine/protocol/enumerations'
import { useConnectionsStateStore } from '@qv/qde-engine/stores/connectionsStore'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { inPlaceOfStack } from '@qv/services/navigation/inPlaceOfStack'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { useRetryWithBluetooth } from '../../bluetooth/useRetryWithBluetooth'
import { logDeviceEvent } from '../../deviceLog'
import { devicePicturesEntry } from '../../devicePictures'
import { FlashLayout } from '../../firmware/FlashLayout'
import { FlashProgress } from '../../firmware/FlashProgress'
import { useFlash } from '../../firmware/useFlash'
import { closeStack } from '../../navigation/closeStack'
import { DevicePage } from '../../page/DevicePage'
import { useDeviceContent } from '../../page/useDeviceContent'
import { useCorvessaOnboardingRouteStore } from '../../routeStores'
import { PairingHelpButton } from '../PairingHelpButton'
import type { PairingRoutes } from '../pairingRoutes'
import { createPairing, isFlashing, type Obstacle, type PairingPhase } from './createPairing'
import { DeviceNameInput } from './DeviceNameInput'
import { FETCH_ALL_DEVICE_PAIRING, pairingTexts, prefixes } from './devicePairingPage'
import { PairingAlert } from './PairingAlert'

const source = 'DevicePairingScreen'

/** Makes the chosen device the person's own, and lets them name it. */
export function DevicePairingScreen({
  navigation,
  route,
}: NativeStackScreenProps<PairingRoutes, 'DEVICE_PAIRING'>) {
  const { scannedDevice } = route.params
  const { id, type, subType } = scannedDevice
  const content = useDeviceContent(FETCH_ALL_DEVICE_PAIRING, source, devicePicturesEntry)
  const { result, common, pictures } = content.status === 'ready' ? content.entries : {}
  const texts = pairingTexts({ ...result, ...common })
  // `createPairing` keeps the `tell` of the first render, whose own `texts` may date from before
  // the content came. Through the ref, an alert gets the words of the latest render.
  const latestTexts = useRef(texts)
  useEffect(() => {
    latestTexts.current = texts
  })

  const { ask } = usePanels()
  const { flash } = useFlash({ goesOn: true })
  const tell = (obstacle: Obstacle) =>
    ask<boolean>(
      answer => (
        <PairingAlert
          obstacle={obstacle}
          deviceType={type}
          texts={latestTexts.current}
          onClosePress={answer(false)}
          onRetryPress={answer(true)}
        />
      ),
      false,
    )
  // The initialiser form keeps one attempt for as long as the screen is mounted; calling
  // `createPairing` in the body would make a new one with each render.
  const [pairing] = useState(() => createPairing({ scannedDevice, tell, flash }))
  const phase = useStore(pairing.state, s => s.phase)
  const givenName = useStore(pairing.state, s => s.device?.name)
  const [name, setName] = useState('')

  const words = {
    unnamed: texts.unknown_string,
    language: getLocalization(LocalizationFormat.CONTENT_STACK),
  }
  const hasContent = content.status === 'ready'
  // Without a dependency list this runs after each render once the content is there, so `start`
  // has to bear repeated calls with fresh `words`.
  useEffect(() => {
    if (hasContent) pairing.start(words)
  })
  // `pairing.close` is itself the cleanup, so it runs on unmount, even after `close` below has
  // already called it.
  useEffect(() => pairing.close, [pairing])

  useEffect(() => {
    // Returning true swallows the key, so it cannot break off a pairing; false passes it on.
    // Without a parent navigator the screen counts as being in front.
    const listener = backKey.onPress(() => {
      // While the help is open, the back key closes that.
      if (!(navigation.getParent()?.isFocused() ?? true)) return false
      Logger.info('Ignoring hardware back')
      return true
    })
    return () => listener.remove()
  }, [navigation])

  const close = () => {
    // A second press while the screen is already leaving must not log or close the stack again.
    if (!navigation.isFocused()) return
    logDeviceEvent('Device_Management_Close', source, { pairingState: phase })
    pairing.close()
    closeStack(navigation)
  }

  const finish = () => {
    // Both the keyboard's done key and the foot button end here, so a second call after leaving is
    // dropped.
    if (!navigation.isFocused()) return
    const device = pairing.finish(name)
    // A missing device also takes this branch, since undefined differs from Corvessa.
    if (device?.deviceType !== DeviceType.Corvessa)
      return navigation.navigate('DEVICE_EXPLORE', { device })
    useCorvessaOnboardingRouteStore.open(inPlaceOfStack(navigation), { device })
  }

  const hasFailed = phase === 'pairingFailed' || phase === 'updateFailed'
  const retry = () => pairing.retry(words)
  // The obstacle takes the place of the page's parts except in `nameDevice`, so a name can still
  // be given while Bluetooth is held up.
  const obstacle = useRetryWithBluetooth(hasFailed, retry)
  // Selecting just the version string spares a render when other parts of the connection change;
  // it is undefined while the device has no entry.
  const version = useConnectionsStateStore(
    s => s.deviceConnections.get(id)?.device.orvantaDeviceFirmwareVersion,
  )
  // An update counted as failed may still show in the version the device reports afterwards. That
  // is asked only in `updateFailed`.
  const isUpdatedLate = phase === 'updateFailed' && pairing.isUpdatedLate(version)
  const goOn = useEffectEvent(retry)
  // Fires when `isUpdatedLate` turns true, not with each render, so one late update leads to one
  // retry. The effect event supplies the newest `words` without being a dependency.
  useEffect(() => {
    if (isUpdatedLate) goOn()
  }, [isUpdatedLate])
  // The prefix builds the keys of texts and pictures: for a Corvessa the picture is `corvessa_`,
  // the prefix, then `_imageConnection`.
  const prefix = prefixes[phase]
  const line = type === DeviceType.Corvessa ? 'corvessa' : 'glisane'
  const palette = getDeviceColors(type, subType)
  const { pairing_instructions, firmware_updating_instructions, validating_instructions } = texts
  const notes: Partial<Record<PairingPhase, string>> = {
    pairing: pairing_instructions,
    firmwareUpdating: firmware_updating_instructions,
    validatingUpdate: validating_instructions,
  }

  // During flashing there is no close button, so the person cannot leave midway. The scanned name
  // goes in through a function because `replace` would read patterns such as `$&` in a plain
  // string; a device called "A$&B" keeps its name.
  return (
    <DevicePage
      label="device-pairing"
      title={texts[`${prefix}_title`]}
      onClose={isFlashing(phase) ? undefined : close}
      content={content}
      heldUpBy={phase === 'nameDevice' ? undefined : obstacle}
      onTryAnyway={hasFailed ? retry : undefined}
      color={palette.primaryB}
      foot={
        hasFailed ? (
          <QVButton
            block
            btnText={texts.retry_button_text}
            icon={<RefreshIcon size={24} color={colors.white} />}
            onPress={retry}
          />
        ) : (
          phase === 'nameDevice' && (
            <QVButton block btnText={texts.done_button_text} onPress={finish} />
          )
        )
      }
    >
      <FlashLayout
        headline={texts[`${prefix}_headline`]}
        subHeadline={texts[`${prefix}_sub_headline`]?.replace('$1', () => scannedDevice.name)}
        middle={
          phase === 'firmwareUpdating' ? (
            <FlashProgress id={id} color={palette.progress} label={texts[`${prefix}_headline`]} />
          ) : (
            phase === 'nameDevice' && (
              <DeviceNameInput
                label={texts.name_device_sub_headline || texts.name_device_headline}
                name={name}
                givenName={givenName}
                onChange={setName}
                onDone={finish}
              />
            )
          )
        }
        picture={pictures?.[`${line}_${prefix}_imageConnection`]}
        note={notes[phase]}
      >
        {phase === 'pairingFailed' && (
          <PairingHelpButton color={colors.primaryWhite} deviceType={type} />
        )}
      </FlashLayout>
    </DevicePage>
  )
}
