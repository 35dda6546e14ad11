import { AccountErrorAlert } from '@qv/device-records/alerts/AccountErrorAlert'
import type { Device } from '@qv/device-records/devices/Device'
import { getDeviceColors } from '@qv/device-records/palette/deviceColors'
import { DMAccessTokenError } from '@qv/device-records/service/accessToken'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { type Panels, usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'
import { logDeviceError } from '../deviceLog'
import { getLiveDevice } from '../devices/state/useLiveDevice'
import { DMNotConnectedError } from '../operations/connectedDevice'
import { DeletedElsewhere } from '../service/createLibrary'
import { DeletedElsewhereAlert } from './DeletedElsewhereAlert'
import { DeviceDisconnectedAlert } from './DeviceDisconnectedAlert'

type Failure = {
  title?: string
  message?: string
  okText?: string
  /** Offers to try again. */
  retryText?: string
}

type Work<Result> = {
  /** The button's function, as the log calls it when there is no access token */
  action: string
  /** The function that asks the service or the device, as the log calls it when that fails */
  call: string
  /** On the busy panel */
  message?: string
  /** The screen itself shows that it is at work, in place of the panel. */
  isQuiet?: boolean
  work: () => Promise<Result>
  /** For a change of something that was deleted on another phone: makes it again, if the person says so. */
  anew?: () => Promise<Result>
  done?: (result: Result) => void
  /** What the alert says when it did not work */
  failure: (error: unknown) => Failure
  /** When the person has closed the alert instead of trying again */
  giveUp?: () => void
  /** That the device is not connected is told to the person alone, not to the log. */
  quietWithoutDevice?: boolean
  /** The page waits for whom the provider has signed out, and asks them to sign in: no alert says more. */
  waitsForOwner?: boolean
}

/** `useDeviceWork` with given panels, such as `lastingPanels()`, which outlive their screen. */
export function deviceWork(panels: Panels, screen: string, device: Device | undefined) {
  const { run, showOne } = panels

  function start<Result>(work: Work<Result>) {
    const live = device && getLiveDevice(device)
    const log = (what: string, error: unknown) =>
      logDeviceError(`Device Management:: ${what} failed`, screen, error, {}, live)
    const { returns } = useBrokenSession.getState()
    const retry = () => start(work)

    function tell(error: unknown) {
      const isSignedOut = error instanceof DMAccessTokenError
      if (isSignedOut) log(`${work.action}:: getAccessToken`, error)
      const now = useBrokenSession.getState()
      if (work.waitsForOwner && now.owner !== undefined) return
      // They are back already and still wait, but the answer was for their former session.
      if (work.waitsForOwner && now.returns > returns) return retry()
      if (isSignedOut)
        return showOne(answer => (
          <AccountErrorAlert
            onClosePress={answer(work.giveUp)}
            onNavigatePress={answer(work.giveUp)}
            onRetryPress={answer(retry)}
          />
        ))
      const isAbsent = error instanceof DMNotConnectedError
      if (!isAbsent || !work.quietWithoutDevice) log(work.call, error)
      if (device && isAbsent)
        return showOne(answer => (
          <DeviceDisconnectedAlert
            device={device}
            onClosePress={answer(work.giveUp)}
            onRetryPress={answer(retry)}
          />
        ))
      const { anew } = work
      if (anew && error instanceof DeletedElsewhere)
        return showOne(answer => (
          <DeletedElsewhereAlert
            onClosePress={answer(work.giveUp)}
            onSavePress={answer(() => start({ ...work, work: anew }))}
          />
        ))
      const { title, message, okText, retryText } = work.failure(error)
      return showOne(answer => (
        <CustomAlert
          style="error"
          title={title}
          message={message}
          onClosePress={answer(work.giveUp)}
          buttons={[
            { text: okText, variant: 'outlined' as const, onButtonPress: answer(work.giveUp) },
            { text: retryText, variant: 'outlined' as const, onButtonPress: answer(retry) },
          ].filter(it => it.text)}
        />
      ))
    }

    run({
      color: getDeviceColors(live?.type, live?.subType).distractor,
      message: work.message,
      isQuiet: work.isQuiet,
      work: work.work,
      done: work.done,
      failed: tell,
    })
  }

  return { ...panels, start }
}

/**
 * The panels of a screen, and what asks a service or a device: a busy panel for as long as it takes,
 * and an alert with a way on when it fails. `screen` is the name of its file, for the log.
 */
export const useDeviceWork = (screen: string, device: Device | undefined) =>
  deviceWork(usePanels(), screen, device)
