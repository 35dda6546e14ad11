import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network'
import type { Network } from './contract'

export type { Network } from './contract'

// Taken as connected until the phone says otherwise.
let online = true
void getNetworkStateAsync().then(state => {
  online = state.isConnected !== false
})
addNetworkStateListener(state => {
  online = state.isConnected !== false
})

export const network: Network = {
  get online() {
    return online
  },
  onChange: listener => addNetworkStateListener(state => listener(state.isConnected !== false)),
}
