/*
 * Gives out, reads and takes back tickets for a queue that is kept in the world. A client asks
 * once by the name of the queue and from then on uses the id of its ticket, because each request
 * without an id calls takeTicket again. All three routes check the client's headers first.
 */
import { Refusal, type Service } from '../../router.ts'
import { settings } from '../../settings.ts'
import {
  readTicket,
  returnTicket,
  takeTicket,
  waitingRoom,
} from '../../world/checkout/waitingRoom.ts'
import { expectHeaders } from '../expect.ts'

const path = '/cloud/waiting-room/v1/ticket'
const client = { client_id: settings.customerClientId }
const unknown = () => new Refusal(404, { error: 'There is no such ticket' })

/** The queue before the checkout, where people wait while too many are ordering */
export const waitingRoomService: Service = ({ world }) => ({
  [`GET ${path}`](call) {
    expectHeaders(call, client)
    const name = call.query.get('queue')
    if (name !== waitingRoom(world).queue.name)
      throw new Refusal(404, { error: `There is no queue "${name}"` })
    return { json: readTicket(world, takeTicket(world)) }
  },
  [`GET ${path}/:id`](call) {
    expectHeaders(call, client)
    const ticket = readTicket(world, call.params.id ?? '')
    if (!ticket) throw unknown()
    return { json: ticket }
  },
  [`DELETE ${path}/:id`](call) {
    expectHeaders(call, client)
    // A false result means that there was no such ticket to give back.
    if (!returnTicket(world, call.params.id ?? '')) throw unknown()
    return { status: 204 }
  },
})
