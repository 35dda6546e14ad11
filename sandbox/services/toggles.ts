import type { Service } from '../router.ts'
import { toggles } from '../world/toggles.ts'

/**
 * The feature toggles; the same for a visitor and for `?userId=` an account number. Korea has its own:
 * it sells in its cart page alone, since the app's checkout has no address fields for it.
 */
export const toggleService: Service = ({ world }) => {
  const answer = (all: Record<string, boolean>) => ({
    json: { toggles: Object.entries(all).map(([name, enabled]) => ({ name, enabled })) },
  })
  return {
    'GET /toggles': () => answer(toggles(world)),
    'GET /toggles/KR': () => answer({ ...toggles(world), cx16_8118: false }),
  }
}
