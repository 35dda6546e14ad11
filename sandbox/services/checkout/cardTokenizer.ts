/*
 * Plays both sides of the exchange that turns a card number into a token. An access token is
 * handed out first, the form with the numbers is then posted under it, and the tokens are fetched
 * with it at the end. The three steps share one map in the world, and the access token is its key.
 */
import { randomBytes } from 'node:crypto'
import { Refusal, type Service } from '../../router.ts'
import { createCardToken } from '../../world/checkout/cardTokens.ts'
import type { World } from '../../world/world.ts'
import { isCardNumber } from './paymentNumbers.ts'

const none = () => new Map<string, Record<string, string> | undefined>()
/** The tokens that the card vendor has made, by the access token under which it was asked */
const exchanges = (world: World) => world.get(none)

/** Turns card numbers into tokens: the card vendor takes the numbers, and the maker never sees them. */
export const cardTokenizerService: Service = ({ world }) => ({
  'GET /cloud/tokenize/v1/access-token'() {
    const accessToken = randomBytes(18).toString('base64url')
    // Undefined marks a token that was issued but not used yet: the form is accepted under it,
    // while fetching gives a 404.
    exchanges(world).set(accessToken, undefined)
    return { json: { accessToken } }
  },

  async 'POST /card-vendor/DIeComm/Ajax'(call) {
    const type = 'application/x-www-form-urlencoded'
    if (!call.headers['content-type']?.startsWith(type))
      throw new Refusal(415, { error: `The content type must be ${type}` })
    const form = new URLSearchParams(await call.text())
    const accessToken = form.get('AccessToken') ?? ''
    // Failures of the form's content come back as a normal answer with HasPassed false, not as an
    // error status.
    const refuse = (Message: string) => ({ json: { HasPassed: false, Message } })
    if (!form.get('MerchantGuid')) return refuse('The merchant is missing')
    if (!exchanges(world).has(accessToken)) return refuse('The access token is unknown')

    const tokens: Record<string, string> = {}
    // Fields are numbered from 0 without gaps; the first missing number ends the loop.
    for (let index = 0; form.has(`FormFields[${index}][Name]`); index += 1) {
      const field = (name: string) => form.get(`FormFields[${index}][${name}]`) ?? ''
      if (field('IsToTokenize') !== 'true') continue
      if (!isCardNumber(field('Value'))) return refuse(`${field('Name')} is no card number`)
      tokens[field('Name')] = createCardToken(world, field('Value'))
    }
    // Stored only once all fields have passed, so after a refusal the same access token can be
    // tried again.
    exchanges(world).set(accessToken, tokens)
    return { json: { HasPassed: true, Message: '' } }
  },

  'GET /cloud/tokenize/v1/token/:access'({ params: { access = '' } }) {
    const tokens = exchanges(world).get(access)
    if (!tokens) throw new Refusal(404, { error: 'Nothing was tokenized under this access token' })
    // Tokens can be fetched once; a second request finds nothing and gets the 404.
    exchanges(world).delete(access)
    return { json: { tokens } }
  },
})
