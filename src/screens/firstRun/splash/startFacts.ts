import { cmsClient } from '@qv/services/cms/cmsClient'
import { getDowntimeConfig } from '@qv/services/downtime/getDowntimeConfig'
import { globalVariablesRead } from '@qv/services/globalVariables/globalStore'
import { inTime } from '@qv/services/inTime'
import { loadPersonAgreements } from './loadPersonAgreements'

const load = () =>
  Promise.allSettled([
    inTime(loadPersonAgreements()),
    inTime(getDowntimeConfig(cmsClient)),
    // Without them, whoever is signed in shows their face.
    inTime(globalVariablesRead(), 3000),
  ])

let loading: ReturnType<typeof load> | undefined

/** Begins while the start still waits for other answers. */
export function loadStartFactsAhead() {
  loading = load()
}

/** Who is there, what they have chosen and agreed to, and whether there is maintenance, as far as known. */
export async function loadStartFacts(): Promise<void> {
  const own = loading ?? load()
  loading = undefined
  await own
}
