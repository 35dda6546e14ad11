/*
 * Ties two RoundButtons to the shared run page: one toggles the sound and logs it, the other skips
 * the step. Colours passed in are spread last and win over the defaults.
 */
import { SkipIcon, SoundOffIcon, SoundOnIcon } from '@qv/mobile-ui/icons/runIcons'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { logDeviceEvent } from '../../../deviceLog'
import { getLiveDevice } from '../../../devices/state/useLiveDevice'
import { useRoutineRunPage } from '../RoutineRunContext'
import { RoundButton } from './RoundButton'

type Look = { color?: string; backgroundColor?: string }

/** Switches the sound of the routine on and off. */
export function MuteButton(look: Look) {
  const { device, routine, sound } = useRoutineRunPage()
  const name = useSharedText('sound', 'Sound')
  const toggle = () => {
    const event = sound.isMuted
      ? 'Device_Management_Unmute_Routine_Audio'
      : 'Device_Management_Mute_Routine_Audio'
    // Logged before the toggle, with the event chosen from the state as it was: a press while
    // muted is logged as unmuting.
    logDeviceEvent(event, 'RoutineRunScreen', { routine }, getLiveDevice(device))
    sound.toggle()
  }
  // The switch is on while sound can be heard, hence the negation of isMuted. Without sound it is
  // disabled.
  return (
    <RoundButton
      label="routine-run-mute-btn"
      name={name}
      icon={sound.isMuted ? SoundOffIcon : SoundOnIcon}
      disabled={!sound.hasSound}
      isOn={!sound.isMuted}
      onPress={toggle}
      {...look}
    />
  )
}

export function SkipButton(look: Look) {
  const { run, texts } = useRoutineRunPage()
  return (
    <RoundButton
      label="routine-run-skip-btn"
      name={texts.skipStepAlertContinueButtonText}
      icon={SkipIcon}
      onPress={() => void run.skip()}
      {...look}
    />
  )
}
