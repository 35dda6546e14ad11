import { expo } from '../../app.json'
import type { AppStateName } from '../appState/contract'
import { createEvents } from '../createEvents'
import type { InAppMessageData } from '../inAppMessages/contract'
import type { PermissionName, PermissionState } from '../permissions/contract'
import type { PlatformName } from '../phone/contract'
import type { PushEvent } from '../push/contract'
import type { SkinCameraSettings } from '../skinAnalysis/skinCameraSettings'
import { benchSetting, extendBench } from './hub'

type Permissions = Partial<Record<PermissionName, PermissionState>>
type PushMessage = { title?: string; alert?: string; extras?: Record<string, string> }
type InAppEvent = InAppMessageData & {
  /** 0 to 6, as the service numbers its events; 0, an opened message, when left out. */
  type?: number
}

type PhoneSettings = {
  platform: PlatformName
  /** Android's API level. */
  apiLevel: number
  version: string
  build: number | string
  locale: string | undefined
  screenReader: boolean
}

type BiometricSettings = {
  available: boolean
  /** "FaceID", "TouchID" or "Biometrics". */
  type: string
  /** Why the sensor is not available, in the phone's own words. */
  error: string | undefined
  /** What the user does at the next prompts. */
  next: 'success' | 'cancel' | 'fail' | 'lockout'
}

type LocationSettings = {
  on: boolean
  /** What comes of the question to switch them on */
  next: 'allow' | 'refuse' | 'fail'
}

export type FileStep = 'makeFolder' | 'move' | 'remove' | 'read' | 'write' | 'list'
/** What the phone does with its files */
type FileSettings = Partial<Record<FileStep, 'works' | 'fails'>>

/** The world around the app: facilities read what is set here and listen to what happens. */
export const outside = {
  phone: benchSetting<PhoneSettings>('phone', {
    platform: 'ios',
    apiLevel: 34,
    version: expo.version,
    build: expo.ios.buildNumber,
    locale: 'en-US',
    screenReader: false,
  }),
  network: benchSetting('network', { online: true }),
  biometrics: benchSetting<BiometricSettings>('biometrics', {
    available: true,
    type: 'FaceID',
    error: undefined,
    next: 'success',
  }),
  permission: benchSetting<Permissions>('permission', {}),
  /** What the user answers when the app asks. */
  permissionAnswer: benchSetting<Permissions>('permissionAnswer', {}),
  locationServices: benchSetting<LocationSettings>('locationServices', { on: true, next: 'allow' }),
  survey: benchSetting('survey', { passed: false }),
  files: benchSetting<FileSettings>('files', {}),
  skinCamera: benchSetting<SkinCameraSettings>('skinCamera', {}),
  appState: createEvents<AppStateName>(),
  link: createEvents<string>(),
  push: createEvents<PushEvent>(),
  tappedPush: createEvents<PushEvent>(),
  /** Waits for a listener, since a message may have opened the app. */
  inAppMessage: createEvents<{ type: number; data: InAppMessageData }>({ waits: true }),
}

const pushEvent = ({ title, alert = '', extras = {} }: PushMessage): PushEvent => ({
  pushPayload: { alert, extras, ...(title !== undefined && { title }) },
})

/** What also works on a phone in development, as both halves are the same stand-in. */
const standIns = {
  push: (message: PushMessage) => outside.push.emit(pushEvent(message)),
  tapPush: (message: PushMessage) => outside.tappedPush.emit(pushEvent(message)),
  inAppMessage: ({ type = 0, ...data }: InAppEvent) => outside.inAppMessage.emit({ type, data }),
  survey: outside.survey.change,
  skinCamera: outside.skinCamera.change,
}

const browserOnly = {
  phone: outside.phone.change,
  appState: outside.appState.emit,
  network: (online: boolean) => outside.network.change({ online }),
  link: outside.link.emit,
  biometrics: outside.biometrics.change,
  locationServices: outside.locationServices.change,
  files: outside.files.change,
  /** "denied" can still be asked for; `answer` is what the user then says. */
  permission(name: PermissionName, state: PermissionState, answer: PermissionState = 'granted') {
    outside.permissionAnswer.change({ [name]: answer })
    outside.permission.change({ [name]: state })
  },
}

type Entries = typeof standIns & typeof browserOnly

declare global {
  interface Bench extends Entries {}
}

extendBench(standIns)
if (typeof document !== 'undefined') extendBench(browserOnly)
