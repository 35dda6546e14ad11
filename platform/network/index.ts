import { createEvents, extendBench } from '../bench/hub'
import type { Network } from './contract'

export type { Network } from './contract'

const changes = createEvents<boolean>()
let online = navigator.onLine

function change(next: boolean) {
  if (next === online) return
  online = next
  changes.emit(next)
}

window.addEventListener('online', () => change(true))
window.addEventListener('offline', () => change(false))
extendBench({ network: change })

export const network: Network = {
  get online() {
    return online
  },
  onChange: changes.on,
}
