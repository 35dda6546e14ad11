import { record } from '../bench/hub'
import type { OpenAddress } from './contract'

export const openAddress: OpenAddress = async address => {
  record('openAddress', 'open', address)
  // The new page gets no hold on the app's.
  window.open(address, '_blank', 'noopener')
}
