import { forgetWithPerson } from '@pelto/services/signIn/session'
import { createPanels } from './usePanels'

const create = () => {
  const panels = createPanels()
  return { panels, release: panels.use() }
}

let current = create()
forgetWithPerson(() => {
  current.release()
  current = create()
})

/**
 * For what a screen does as its last act: these panels stay over the screen below. They go with the
 * person, and what comes later of their work does not show.
 */
export const lastingPanels = () => current.panels
