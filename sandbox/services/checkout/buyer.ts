import type { Call } from '../../router.ts'
import { settings } from '../../settings.ts'
import type { World } from '../../world/world.ts'
import { eidOfHeader, expectEid } from '../eid.ts'
import { expectHeaders, expectLocale } from '../expect.ts'

/** How the services of the checkout know the app */
export const client = {
  client_id: settings.customerClientId,
  client_secret: settings.customerClientSecret,
}

/** In whose name a call comes, and the market and language that it names */
export function expectBuyer(world: World, call: Call) {
  expectHeaders(call, client)
  return { person: expectEid(world, eidOfHeader(call)), ...expectLocale(call.query.get('locale')) }
}
