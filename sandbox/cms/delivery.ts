/*
 * Serves whole entries over plain GET, without a selection of fields. A request passes the checks
 * of its headers, environment and locale; then the entries are put into the locale, changed by
 * what was posted for them, cut to the limit and given full addresses.
 */
import * as contentTypes from '../content/index.ts'
import { Refusal, type Service } from '../router.ts'
import { expectHeaders } from '../services/expect.ts'
import { settings } from '../settings.ts'
import { type Content, entriesIn, languageOf, withChanges } from './content.ts'
import { isRecord } from './fields.ts'
import { withOrigin } from './select.ts'

/**
 * The CMS's other way in, with whole entries: those that GraphQL calls `all_cart_general_strings`
 * are of the type "cart_general_strings" here.
 */
export const cmsDeliveryService: Service = ({ world }) => ({
  'GET /cms/v3/content_types/:type/entries'(call) {
    expectHeaders(call, { api_key: settings.cmsStackKey, access_token: settings.cmsDeliveryToken })
    if (call.query.get('environment') !== 'public-prod')
      throw new Refusal(422, { error_message: 'Content is published to "public-prod" only' })
    // A market's locale ("US-en"), or one of a language ("en", "id-id")
    const locale = call.query.get('locale') ?? ''
    // A missing locale is an empty text here and is refused too. "US-zh-chs" and "id" both fit,
    // but whether such a market exists is not checked.
    if (!/^([A-Z]{2}-)?[a-z]{2}(-[a-z]+)?$/.test(locale))
      throw new Refusal(422, { error_message: `There is no locale "${locale}"` })

    const type = `all_${call.params.type}`
    const content = (contentTypes as Record<string, Content>)[type]
    const unchanged =
      content && entriesIn(content, locale, call.query.get('include_fallback') === 'true')
    // A change made for one locale needs exactly that text: one for "US-en" is not laid over
    // entries asked for in "en".
    const entries = unchanged && withChanges(world, type, locale, unchanged)
    if (!entries)
      throw new Refusal(422, { error_message: `There is no type "${call.params.type}"` })
    const place = { origin: call.origin, language: languageOf(locale) }
    // Cut after the changes, so the limit counts what they leave.
    const found = entries.slice(0, Number(call.query.get('limit') ?? 100))
    return { json: { entries: withAddresses(found, place) } }
  },
})

/** Whoever gets whole entries gets whole addresses too. */
function withAddresses(value: unknown, place: Parameters<typeof withOrigin>[1]): unknown {
  if (typeof value === 'string') return withOrigin(value, place)
  if (Array.isArray(value)) return value.map(item => withAddresses(item, place))
  // Numbers, booleans and null come back as they are.
  if (!isRecord(value)) return value
  const fields = Object.entries(value).map(([name, field]) => [name, withAddresses(field, place)])
  return Object.fromEntries(fields)
}
