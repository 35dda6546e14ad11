/*
 * Joins the browser's view of the connection with the one in `outside`: both must be online.
 */
import { outside } from '../bench/outside'
import { createEvents } from '../createEvents'
import type { Network } from './contract'

export type { Network } from './contract'

const changes = createEvents<boolean>()
const isOnline = () => navigator.onLine && outside.network.value.online
let online = isOnline()

function update() {
  // Either source can call this. If the browser comes back while the other is still offline, the
  // result stays false and nobody is told.
  const next = isOnline()
  if (next === online) return
  online = next
  changes.emit(next)
}

window.addEventListener('online', update)
window.addEventListener('offline', update)
outside.network.onChange(update)

export const network: Network = {
  get online() {
    return online
  },
  onChange: changes.on,
}
