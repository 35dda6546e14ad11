/*
 * Records each pulse with the bench instead of moving anything.
 */
import { record } from '../bench/hub'
import type { Pulse } from './contract'

export const pulse: Pulse = () => record('haptics', 'pulse')
