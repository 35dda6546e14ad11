/*
 * Turns the kind of alert that a run has raised into the panel to show. Four kinds have a
 * component of their own and return early; the others pick their texts from a table and share one
 * alert with two buttons. Whatever the panel looks like, the answer goes back through the alert's
 * goOn or giveUp, so the run decides what happens next.
 */
import { AccountErrorAlert } from '@qv/device-records/alerts/AccountErrorAlert'
import type { Device } from '@qv/device-records/devices/Device'
import { CustomAlert } from '@qv/mobile-ui/alerts/CustomAlert'
import { fillIn } from '@qv/mobile-ui/base/fillIn'
import { WarningIcon } from '@qv/mobile-ui/icons/runIcons'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { ChargingCheckFailedAlert } from '../../alerts/ChargerAlerts'
import { CheckboxConfirmationAlert } from '../../alerts/CheckboxConfirmationAlert'
import { DeviceDisconnectedAlert } from '../../alerts/DeviceDisconnectedAlert'
import type { RunAlert } from '../../run/onTop'
import { getCorvessaAreaName } from '../routineFacts'
import type { OpenRoutineRun } from './openRoutineRun'
import type { RoutineRunContent } from './routineRunPage'
import type { RoutineAlertKind } from './routineRunPorts'

type Props = {
  run: OpenRoutineRun
  alert: RunAlert<RoutineAlertKind>
  device: Device
  texts: RoutineRunContent
}

/** The area of the step that runs */
export function activeAreaName({ steps, view }: OpenRoutineRun) {
  // The index may point at no step, in which case the name is empty.
  const step = steps[view.getState().activeStepIndex]
  return step ? getCorvessaAreaName(step.areaType) : ''
}

/** What stops a run, with the ways on */
export function RoutineAlertPanel({ run, alert: { kind, goOn, giveUp }, device, texts }: Props) {
  // Only one kind uses this text, but a hook has to be called on each render, so it stands before
  // the early returns.
  const failure = useSharedText('genericErrorMessage', 'That did not work. Please try again.')
  // An alert may come without goOn, and then the button does nothing. The wrapper also keeps the
  // arguments of a press from reaching it.
  const tryAgain = () => goOn?.()
  if (kind === 'disconnected')
    return (
      <DeviceDisconnectedAlert
        device={device}
        onRetryPress={tryAgain}
        linkButtonText={texts.abandonRoutineButtonText}
        onLinkPress={giveUp}
      />
    )
  if (kind === 'chargerCheckFailed')
    return <ChargingCheckFailedAlert onRetryPress={tryAgain} onClosePress={giveUp} />
  if (kind === 'accountError')
    return (
      <AccountErrorAlert onRetryPress={tryAgain} onClosePress={giveUp} onNavigatePress={giveUp} />
    )
  if (kind === 'skipStep')
    return (
      <CheckboxConfirmationAlert
        icon={WarningIcon}
        title={texts.skipStepAlertTitle}
        subtitle={fillIn(texts.skipStepAlertSubtitle, activeAreaName(run))}
        message={texts.skipStepAlertMessage}
        continueButtonText={texts.skipStepAlertContinueButtonText}
        cancelButtonText={texts.cancelButtonText}
        checkboxLabel={texts.skipStepAlertDontAskAgainText}
        onConfirmationPress={isTicked => {
          // The choice is stored before the run goes on, and only on confirmation: a tick followed
          // by cancelling is not kept.
          if (isTicked) run.stopAskingBeforeSkip()
          tryAgain()
        }}
        onCancelPress={giveUp}
      />
    )
  // Each row holds the title, the message, the two button texts and which button counts as
  // cancelling. For 'endRoutine' the roles are turned round: goOn resumes the routine and is the
  // cancelling one, while giveUp ends it. For 'skipFailed' it is giveUp that resumes.
  // 'startFailed' and 'stopFailed' name neither, so no button is marked as cancel.
  const [title, message, goOnText, giveUpText, cancels] = {
    charging: [
      texts.chargingAlertTitle,
      texts.chargingAlertMessage,
      texts.tryAgainButtonText,
      texts.cancelButtonText,
      'giveUp',
    ],
    startFailed: [
      texts.startSessionFailedAlertTitle,
      fillIn(texts.startSessionFailedAlertMessage, device.name),
      texts.tryAgainButtonText,
      texts.endRoutineButtonText,
    ],
    stopFailed: [
      texts.stopRoutineAlertTitle,
      fillIn(texts.startSessionFailedAlertMessage, device.name),
      texts.tryAgainButtonText,
      texts.abandonRoutineButtonText,
    ],
    skipFailed: [failure, undefined, texts.tryAgainButtonText, texts.resumeButtonText, 'giveUp'],
    endRoutine: [
      texts.stopRoutineAlertTitle,
      texts.stopRoutineAlertMessage,
      texts.resumeButtonText,
      texts.endRoutineButtonText,
      'goOn',
    ],
  }[kind]
  // The close button is hidden, which leaves the two buttons as the ways on that are offered here.
  return (
    <CustomAlert
      hideClose
      style="error"
      title={title}
      message={message}
      buttons={[
        { text: goOnText, isCancel: cancels === 'goOn', onButtonPress: tryAgain },
        {
          text: giveUpText,
          variant: 'outlined',
          isCancel: cancels === 'giveUp',
          onButtonPress: giveUp,
        },
      ]}
    />
  )
}
