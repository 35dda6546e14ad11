/*
 * Holds the subscriptions of a world, keyed by id. The table gives the starting ones by username,
 * atStart has makeSubscription build them for each person, and addSubscription puts later ones
 * into the same map.
 */
import { everyone } from '../people.ts'
import type { World } from '../world.ts'
import { makeSubscription, type SubscriptionStart } from './makeSubscription.ts'
import type { Subscription } from './Subscription.ts'

/**
 * The keys must equal usernames; a person without a key starts with no subscriptions.
 */
const starts: Record<string, SubscriptionStart[]> = {
  customer: [
    { lines: ['01510101', '01315001'], nextIn: 2, lastAgo: 28, scanCards: ['40028817'] },
    {
      lines: ['01510401*2', '01110401', 'set-radiance-duo once', '01110601 once'],
      nextIn: 19,
      lastAgo: 11,
    },
    { lines: ['01110801'], nextIn: 12 },
  ],
  distributor: [
    { lines: ['01110801*2', '01110601'], nextIn: 9, lastAgo: 21, paymentTypeId: 119 },
    { lines: ['01510401'], nextIn: 1, lastAgo: 30 },
  ],
  preferred: [{ lines: ['01110601', '01110801 once'], nextIn: 8, lastAgo: 22 }],
}

/** What people have ordered for every month before the sandbox starts */
function atStart(world: World): Map<string, Subscription> {
  // The order follows the people first and then each person's rows, and the map below keeps it.
  const made = everyone(world).flatMap(person =>
    (starts[person.username] ?? []).map(start => makeSubscription(world, person, start)),
  )
  return new Map(made.map(subscription => [subscription.id, subscription]))
}

/** By their numbers, the oldest first */
export const subscriptions = (world: World) => world.get(atStart)

/**
 * A new id goes to the end of the map. An id that is there already gets the new value but keeps
 * its earlier place.
 */
export const addSubscription = (world: World, subscription: Subscription) =>
  subscriptions(world).set(subscription.id, subscription)
