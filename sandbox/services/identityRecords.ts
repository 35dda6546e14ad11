import type { World } from '../world/world.ts'

type Payload = { uid?: string; grantId?: string; accountId?: string; consumed?: number }

const noRecords = () => new Map<string, Payload>()

/** Keeps the provider's sessions, grants and tokens in the world, so that a reset ends them. */
export const identityRecords = (world: World) => (model: string) => {
  const records = () => world.get(noRecords)
  const find = async (id: string) => records().get(`${model} ${id}`)
  return {
    find,
    findByUid: async (uid: string) =>
      [...records()].find(([key, { uid: found }]) => key.startsWith(model) && found === uid)?.[1],
    findByUserCode: async () => undefined,
    upsert: async (id: string, payload: Payload) => void records().set(`${model} ${id}`, payload),
    async consume(id: string) {
      const payload = await find(id)
      if (payload) payload.consumed = Math.floor(Date.now() / 1000)
    },
    destroy: async (id: string) => void records().delete(`${model} ${id}`),
    async revokeByGrantId(grantId: string) {
      for (const [key, payload] of records()) if (payload.grantId === grantId) records().delete(key)
    },
  }
}

/** What a person was given to refresh their tokens with works no more. */
export function takeRefreshTokens(world: World, accountId: string) {
  const records = world.get(noRecords)
  for (const [key, payload] of records)
    if (key.startsWith('RefreshToken ') && payload.accountId === accountId) records.delete(key)
}
