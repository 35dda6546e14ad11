import type { Service } from '../router.ts'
import { toggles } from '../world/toggles.ts'

/** The feature toggles; the same for a visitor and for `?userId=` an account number. */
export const toggleService: Service = ({ world }) => ({
  'GET /toggles': () => ({
    json: {
      toggles: Object.entries(toggles(world)).map(([name, enabled]) => ({ name, enabled })),
    },
  }),
})
