/*
 * Keeps one connection state for all who ask, fed by the phone's events and by one question at the
 * start. Listeners hear only of a state that differs from the last.
 */
import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network'
import { createEvents } from '../createEvents'
import type { Network } from './contract'

export type { Network } from './contract'

const changes = createEvents<boolean>()
// Taken as connected until the phone says otherwise.
let online = true

function update({ isConnected }: NetworkState) {
  // An undefined answer counts as connected; only a plain false means offline.
  const next = isConnected !== false
  if (next === online) return
  online = next
  changes.emit(next)
}

addNetworkStateListener(update)
getNetworkStateAsync().then(update, (error: unknown) =>
  console.warn('The network state is not known', error),
)

export const network: Network = {
  get online() {
    return online
  },
  onChange: changes.on,
}
