/*
 * Starts a world off with fixed on and off switches, kept under the factory that makes them.
 */
import type { World } from './world.ts'

const defaults = (): Record<string, boolean> => ({
  cx16_8118: true,
  'cx114-176': false,
  'cx11-10364': true,
  cx11_9270: true,
  cx11_9364: true,
  cx11_6802: true,
  cx11_6834: true,
  'cx110-1322': true,
  'cx110-1369': true,
})

/** Feature toggles by name. */
export const toggles = (world: World) => world.get(defaults)
