/*
 * Builds the commands that go to a device, one class for each operation. The base class settles
 * the command type, configuration or control, and the constructor adds the operation's code and
 * its payload. The payload's keys are what the engine receives, so they must stay as they are even
 * where a field or parameter here has another name. Commands without values pass no payload, and
 * HpxPacket then makes it an empty object.
 */
import type { CorvessaSession } from './CorvessaSession'
import * as codes from './codes'
import { HpxConfigurationCommand, HpxControlCommand } from './HpxPacket'
import { Treatment } from './Treatment'

export class HpxGetDeviceInfoCommand extends HpxConfigurationCommand {
  constructor() {
    super(codes.COMMAND_OPERATION_GET_DEVICE_INFO)
  }
}

export class HpxGetOrvantaUserId extends HpxConfigurationCommand {
  constructor() {
    super(codes.COMMAND_OPERATION_GET_ORVANTA_USER_ID)
  }
}

/**
 * The hash is sent as it is given; nothing here computes or checks it.
 */
export class HpxSetOrvantaUserId extends HpxConfigurationCommand {
  userIdShaHash: string

  constructor(userIdShaHash: string) {
    super(codes.COMMAND_OPERATION_SET_ORVANTA_USER_ID, { userIdShaHash })
    this.userIdShaHash = userIdShaHash
  }
}

export class HpxGetTcsHeadInfo extends HpxConfigurationCommand {
  constructor() {
    super(codes.COMMAND_OPERATION_GET_TCS_HEAD_INFO)
  }
}

/**
 * The answer, HpxTriggerLogFlushAR, tells how many items are queued.
 */
export class HpxTriggerLogFlush extends HpxConfigurationCommand {
  requestCount: number

  constructor(requestCount: number) {
    super(codes.COMMAND_OPERATION_TRIGGER_LOG_FLUSH, { requestCount })
    this.requestCount = requestCount
  }
}

export class HpxGetAudioVolume extends HpxConfigurationCommand {
  constructor() {
    super(codes.COMMAND_OPERATION_CORVESSA_GET_AUDIO_VOLUME)
  }
}

export class HpxSetAudioVolume extends HpxConfigurationCommand {
  audioVolume: number

  constructor(playbackVolume: number) {
    // The payload's key is playbackVolume, while the field beside it is named audioVolume;
    // HpxGetAudioVolumeAR reads the same key back.
    super(codes.COMMAND_OPERATION_CORVESSA_SET_AUDIO_VOLUME, { playbackVolume })
    this.audioVolume = playbackVolume
  }
}

export class HpxGetTreatmentSlotCommand extends HpxConfigurationCommand {
  constructor(slotNumber: number) {
    super(codes.COMMAND_OPERATION_GET_TREATMENT_SLOT, { slotNumber })
  }
}

export class HpxSetTreatmentSlotCommand extends HpxConfigurationCommand {
  treatmentSlot: Treatment

  constructor(treatment: Treatment) {
    // Copied before super, which is allowed since it does not touch this. The copy strips whatever
    // else the caller's object carries, as the payload would otherwise take it along.
    const treatmentSlot = new Treatment(treatment)
    super(codes.COMMAND_OPERATION_SET_TREATMENT_SLOT, { treatmentSlot })
    // The same object as in the payload, so a change to this field also changes what is sent.
    this.treatmentSlot = treatmentSlot
  }
}

export class HpxGetBatteryLevelCommand extends HpxConfigurationCommand {
  constructor() {
    super(codes.COMMAND_OPERATION_GET_BATTERY_LEVEL)
  }
}

export class HpxGetWakeStatusCommand extends HpxConfigurationCommand {
  constructor() {
    super(codes.COMMAND_OPERATION_GET_WAKE_STATUS)
  }
}

/**
 * Names a slot only: the treatment must already be in the device, as HpxSetTreatmentSlotCommand
 * puts it there.
 */
export class HpxStartTreatmentCommand extends HpxControlCommand {
  constructor(slotNumber: number) {
    super(codes.COMMAND_OPERATION_START_TREATMENT_SLOT, { slotNumber })
  }
}

/**
 * Carries the whole treatment along, so no slot has to be filled beforehand. As with a slot, only
 * a copy with the known fields is sent.
 */
export class HpxStartDefinedTreatmentCommand extends HpxControlCommand {
  definedTreatment: Treatment

  constructor(treatment: Treatment) {
    const definedTreatment = new Treatment(treatment)
    super(codes.COMMAND_OPERATION_START_DEFINED_TREATMENT, { definedTreatment })
    this.definedTreatment = definedTreatment
  }
}

export class HpxPauseResumeTreatmentCommand extends HpxControlCommand {
  /** False pauses, true resumes. */
  constructor(pauseResumeState: boolean) {
    super(codes.COMMAND_OPERATION_PAUSE_RESUME_TREATMENT, { pauseResumeState })
  }
}

export class HpxStopTreatmentCommand extends HpxControlCommand {
  constructor() {
    super(codes.COMMAND_OPERATION_STOP_TREATMENT)
  }
}

/**
 * Takes the session apart instead of sending it whole, because sessionDuration travels as
 * duration. The operation also carries a treatment id, for which a session has none of its own, so
 * the null id fills the place.
 */
export class HpxStartCorvessaSessionCommand extends HpxControlCommand {
  constructor({ sessionDuration, pauseDelay, relatedData }: CorvessaSession) {
    super(codes.COMMAND_OPERATION_CORVESSA_START_SESSION, {
      treatmentUuid: codes.NULL_UUID,
      duration: sessionDuration,
      pauseDelay,
      relatedData,
    })
  }
}

/**
 * Needs no id or slot, unlike the start of a treatment; the code alone tells it from
 * HpxStopTreatmentCommand.
 */
export class HpxStopCorvessaSessionCommand extends HpxControlCommand {
  constructor() {
    super(codes.COMMAND_OPERATION_CORVESSA_STOP_SESSION)
  }
}
