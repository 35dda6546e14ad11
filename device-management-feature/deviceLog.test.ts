/*
 * Checks two things that depend on who is signed in: the fields an analytics event carries about a
 * device and its owner, and the key under which a personal choice is stored. Each test sets the
 * account with `signIn` before it logs or stores anything.
 */
import type { BLEDevice } from '@qv/qde-engine/stores/BLEDevice'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { logDeviceEvent } from './deviceLog'
import { getUserSpecificStorageItem, StorageKeys, setUserSpecificStorageItem } from './userStorage'

/**
 * An undefined `sapId` stands for nobody being signed in. setState merges, so the rest of the auth
 * store stays as it was.
 */
const signIn = (sapId: string | undefined) =>
  useAuthStore.setState({
    getUser: async () => (sapId === undefined ? undefined : { user_profile: { sapId } }),
  })

const device = {
  id: 'ble-1',
  name: 'Mine',
  address: '',
  orvantaDeviceSerialNumber: 'G-1',
  odmName: 'Flex',
  orvantaDeviceFirmwareVersion: '1.2.3',
} as BLEDevice

test('an event tells which device it was, and whose', async () => {
  signIn('12345')
  logDeviceEvent('Device_Paired', 'DevicePairingScreen', { step: 2 }, device)
  // The event is not awaited and `getUser` answers with a promise, so one timer turn lets the
  // pending work finish first.
  await new Promise(resolve => setTimeout(resolve))
  const events = bench.calls('analytics').filter(it => it.name === 'logEvent')
  // toEqual fails on a defined field too many, so the device's id and name must stay out of the
  // event.
  expect(events.at(-1)?.args).toEqual([
    'Device_Paired',
    {
      component: 'DevicePairingScreen',
      date: expect.any(String),
      userId: '12345',
      step: 2,
      serialNumber: 'G-1',
      odmName: 'Flex',
      firmwareVersion: '1.2.3',
    },
  ])
})

test('what a person has chosen counts for them alone', async () => {
  const { KEXI_SCORE_ONBOARDING_SHOWN: key } = StorageKeys
  signIn('12345')
  await setUserSpecificStorageItem(key, false)
  expect(localStorage.getItem(`12345_${key}`)).toBe('false')
  expect(await getUserSpecificStorageItem(key, true)).toBe(false)
  signIn(undefined)
  expect(await getUserSpecificStorageItem(key, true)).toBe(true)
  // Without an account the prefix is empty and the key starts with the underscore alone.
  localStorage.setItem(`_${key}`, 'false')
  expect(await getUserSpecificStorageItem(key, true)).toBe(false)
})
