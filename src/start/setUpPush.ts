/*
 * Initialises push notifications and, on Android, plays a sound when one arrives; a flag that
 * lasts as long as the module keeps later calls from adding a second listener.
 */
import { phone } from '@qv/platform/phone'
import { sound } from '@qv/platform/sound'
import { Logger } from '@qv/services/logging/Logger'
import { PushNotificationActions } from '@qv/services/push/PushNotificationActions'

let sounding = false

async function playSound() {
  try {
    const player = await sound.load('chaching')
    try {
      await player.play()
    } finally {
      // Released even when playing fails; the error then goes on to the outer catch, which only
      // logs it.
      player.release()
    }
  } catch (error) {
    Logger.warn('failed to load the sound', { error })
  }
}

/** Runs with every configuration load, but each push sounds only once. */
export async function setUpPush(appSecret: string, appKey: string) {
  await PushNotificationActions.init(appSecret, appKey)
  sound.setCategory('Playback')
  if (sounding) return
  sounding = true
  PushNotificationActions.onPushReceived(() => {
    if (phone.platform === 'android') void playSound()
  })
}
