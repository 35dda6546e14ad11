/*
 * Picks the alert for whatever holds up a run and ties its buttons to the two answers that the
 * alert carries, goOn and giveUp. Four kinds have components of their own; the rest are drawn by
 * one CustomAlert from a table of texts and buttons. The table holds names of texts, and the words
 * are looked up in the page's content at render.
 */
import { AccountErrorAlert } from '@qv/device-records/alerts/AccountErrorAlert'
import type { Device } from '@qv/device-records/devices/Device'
import { CustomAlert, type CustomAlertStyle } from '@qv/mobile-ui/alerts/CustomAlert'
import { ChargingCheckFailedAlert } from '../../alerts/ChargerAlerts'
import { DeviceDisconnectedAlert } from '../../alerts/DeviceDisconnectedAlert'
import type { RunAlert } from '../../run/onTop'
import { DeviceAtWorkAlert } from './DeviceAtWorkAlert'
import type { TreatmentRunTexts } from './treatmentRunPage'
import type { RunAlertKind } from './treatmentRunPorts'

/**
 * Keys that end in Connection are left out, so a picture such as pressure_good_v2_imageConnection
 * cannot be named as a title or a button.
 */
type TextName = Exclude<keyof TreatmentRunTexts, `${string}Connection`>
/**
 * A button names the answer it gives, not a function, because the functions differ with each alert
 * while this table is built once.
 */
type Look = {
  style: CustomAlertStyle
  title: TextName
  message: TextName
  /** The first button is filled, the second outlined. */
  buttons: [does: 'goOn' | 'giveUp', text: TextName][]
}

const retry: Look['buttons'] = [
  ['goOn', 'try_again_string'],
  ['giveUp', 'cancel_string'],
]
/**
 * The three failed commands differ in their title alone.
 */
const failed = (title: TextName): Look => ({
  style: 'error',
  title,
  message: 'command_failed_alert_message',
  buttons: retry,
})

/**
 * The excluded kinds are those that RunAlertPanel returns early for. The Record asks for a look
 * for every other kind, so a new RunAlertKind does not compile until it gets a look here or a
 * branch there.
 */
const looks: Record<
  Exclude<RunAlertKind, 'disconnected' | 'chargerCheckFailed' | 'atWork' | 'accountError'>,
  Look
> = {
  charging: {
    style: 'error',
    title: 'charging_alert_title',
    message: 'charging_alert_message',
    buttons: retry,
  },
  wrongHead: {
    style: 'error',
    title: 'wrong_head_alert_title',
    message: 'wrong_head_alert_message',
    buttons: retry,
  },
  startFailed: failed('command_run_failed_alert_title'),
  pauseFailed: failed('command_pause_failed_alert_title'),
  resumeFailed: failed('command_resume_failed_alert_title'),
  paused: {
    style: 'warning',
    title: 'paused_alert_title',
    message: 'paused_alert_message',
    buttons: [
      ['goOn', 'resume_treatment_button_text'],
      ['giveUp', 'end_treatment_button_text'],
    ],
  },
  stopped: {
    style: 'error',
    title: 'stopped_alert_title',
    message: 'stopped_alert_message',
    buttons: [
      ['giveUp', 'end_treatment_button_text'],
      ['goOn', 'resume_treatment_button_text'],
    ],
  },
  deviceError: {
    style: 'error',
    title: 'error_alert_title',
    message: 'error_alert_message',
    buttons: [['giveUp', 'end_treatment_button_text']],
  },
}

type Props = { alert: RunAlert<RunAlertKind>; device: Device; texts: TreatmentRunTexts }

/** What stops a run, with the ways on */
export function RunAlertPanel({ alert, device, texts }: Props) {
  const { kind, goOn, giveUp } = alert
  // An alert may come without a way on, in which case goOn does nothing when pressed.
  const answers = { onRetryPress: () => goOn?.(), onClosePress: giveUp }
  if (kind === 'disconnected') return <DeviceDisconnectedAlert device={device} {...answers} />
  if (kind === 'chargerCheckFailed') return <ChargingCheckFailedAlert {...answers} />
  if (kind === 'atWork')
    return (
      <DeviceAtWorkAlert
        cancelText={texts.cancel_string}
        onFollowPress={() => goOn?.()}
        onCancelPress={giveUp}
      />
    )
  // Leaving for the account and closing the alert both give the run up.
  if (kind === 'accountError') return <AccountErrorAlert onNavigatePress={giveUp} {...answers} />
  // The returns above have narrowed kind to the keys of the table, so this lookup finds an entry.
  const { style, title, message, buttons } = looks[kind]
  // The device's name is put in through a function, since a plain replacement string would have
  // patterns such as $& in a name expanded. Of two buttons the second is outlined, and so is one
  // that stands alone, as with deviceError.
  return (
    <CustomAlert
      hideClose
      style={style}
      title={texts[title]}
      message={texts[message]?.replace('$1', () => device.name)}
      buttons={buttons.map(([does, text], index) => ({
        text: texts[text],
        variant: index > 0 || buttons.length === 1 ? 'outlined' : undefined,
        onButtonPress: () => alert[does]?.(),
      }))}
    />
  )
}
