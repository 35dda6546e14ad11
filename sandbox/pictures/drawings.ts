import { firstRun } from './firstRun.ts'
import { home } from './home.ts'
import { portraits } from './portraits.ts'
import { products } from './products.ts'
import { routines } from './routines.ts'

/**
 * Every drawing by its name. A new one is a line in the table it belongs to: things from `shelf`,
 * `devices.ts`, `people.ts` and `scenes.ts`, put in their places before a wall.
 */
export const drawings = { ...firstRun, ...home, ...portraits, ...products, ...routines }
