/*
 * Tells monitoring and analytics who is signed in. Monitoring comes first in each change, and a
 * failure there skips the analytics step. Since the changes run through `orWarn`, their promises
 * resolve either way and signing in or out does not fail because of them.
 */
import { analytics } from '@qv/platform/analytics'
import { splunkRum } from '@qv/platform/rum'
import type { Params } from './createLogger'
import { describeError } from './describeError'

export type LoggedUser = { id?: string; name?: string; email?: string; type?: string }

/** A field that is missing clears what an earlier person left. */
const text = (value: unknown) => String(value ?? '')

/**
 * Awaiting `change` inside the try catches both a direct throw and a rejection. The error is
 * reduced before it is printed, as it may carry a request.
 */
export async function orWarn(warning: string, change: () => Promise<void>) {
  try {
    await change()
  } catch (error) {
    console.warn(warning, describeError(error))
  }
}

/** Names the signed-in person to the monitoring services; an empty record means nobody. */
export const setUserDD = (user: LoggedUser & { personId?: string }) =>
  orWarn('Set user session error', async () => {
    splunkRum.setGlobalAttributes({
      'usr.id': text(user.id),
      'usr.name': text(user.name),
      'usr.email': text(user.email),
      'usr.type': text(user.type),
    })
    // An empty record clears the fields above but leaves the last id in analytics, as `removeUser`
    // is what resets that.
    if (user.id) await analytics.setUserId(user.id)
  })

export const setUser = (user: Params) =>
  orWarn('Set user session error: ', async () => {
    // Sets locale and market, where `setUserDD` sets email and type.
    splunkRum.setGlobalAttributes({
      'usr.id': text(user.id),
      'usr.name': text(user.name),
      'usr.locale': text(user.locale),
      'usr.market': text(user.market),
    })
    // Analytics receives the whole record, not just the four fields above.
    await analytics.setUserProperties(user)
  })

export const removeUser = () =>
  orWarn('Remove User error: ', async () => {
    splunkRum.setGlobalAttributes({})
    await analytics.setUserId(null)
  })
