import { randomBytes } from 'node:crypto'
import { Refusal, type Service } from '../router.ts'
import { bearer, expectAccess, expectOwn } from './access.ts'
import { expectFields, expectHeaders } from './expect.ts'

const base = '/site/qj-gateway'
const accountTypes = ['CUST', 'DIST', 'PREF']

/** The account gateway: its ticket, who a customer's sponsor is, and messages to that sponsor. */
export const accountGatewayService: Service = ({ world }) => ({
  [`GET ${base}/qj-auth/okta`](call) {
    expectHeaders(call, { client: 'qjm' })
    const person = expectAccess(world, bearer(call.headers.authorization))
    const type = call.query.get('type') ?? person.accountType
    if (!accountTypes.includes(type))
      throw new Refusal(400, { error: `"${type}" is not an account type` })
    const ticket = `TGT-${randomBytes(16).toString('hex')}`
    return { json: { ticket, subRank: type === 'DIST' ? 30 : 0, qjDataFound: type === 'DIST' } }
  },

  [`GET ${base}/sponsor-info`](call) {
    expectHeaders(call, { client: 'pelto' })
    const person = expectAccess(world, call.headers.token)
    return { json: { sapId: person.sponsor ?? 'RETFLOAT' } }
  },

  async [`POST ${base}/qj-pelto-message`](call) {
    expectHeaders(call, { client: 'pelto' })
    const person = expectAccess(world, call.headers.token)
    const { customerID } = expectFields(await call.json(), {
      customerID: 'text',
      traceID: 'text',
      sponsorID: 'text',
      customerName: 'text',
      recommendations: 'list',
      optIn: 'flag',
      message: 'text',
      preferredLanguage: 'text',
    })
    expectOwn(person.accountNumber, customerID)
    return { json: { delivered: true } }
  },
})
