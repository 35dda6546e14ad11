import { isOnPlatform, useIsOnPlatform } from '@qv/services/configuration/commercePlatform'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useReturns } from '@qv/services/useReturns'
import { useEffect } from 'react'
import type { Names } from './accountBackends'

let latest: object | undefined

/** Reads what people want to be called, and has the whole app call them so: it may come from another phone. */
export async function readForAll(read: () => Promise<Names>): Promise<Names> {
  const reading = {}
  latest = reading
  const held = useAuthStore.getState().user?.qjData
  const names = await read()
  const { user, overwriteUser } = useAuthStore.getState()
  // A save here is newer, and the market may have begun to keep names elsewhere.
  if (!held || user?.qjData !== held || latest !== reading) return names
  const preferredName = names.preferredName.trim()
  if (preferredName !== (held.preferredName ?? ''))
    overwriteUser({ ...user, qjData: { ...held, preferredName } })
  return names
}

/** How many pages read the name by themselves when people come back */
let readers = 0

/** For a page that does so with `readForAll` */
export function useReadsName(doesRead = true) {
  useEffect(() => {
    if (!doesRead) return
    readers += 1
    return () => {
      readers -= 1
    }
  }, [doesRead])
}

async function readAgain() {
  if (!useAuthStore.getState().user?.qjData) return
  // The app's start shall not wait for the account's code.
  const { commerceBackend, customerBackend } = await import('./accountBackends')
  const { readNames } = isOnPlatform() ? commerceBackend() : customerBackend()
  await readForAll(readNames)
}

/** For the app itself, whatever page is open. A failure changes nothing, and is logged already. */
export function useNewestName() {
  const isKeptOnPlatform = useIsOnPlatform()
  useReturns(() => {
    if (readers === 0) readAgain().catch(() => {})
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: each time that this changes
  useEffect(() => void readAgain().catch(() => {}), [isKeptOnPlatform])
}
