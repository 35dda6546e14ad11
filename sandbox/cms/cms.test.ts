/** @jest-environment ./sandbox/testEnvironment.cjs */
import { parseValue, valueFromASTUntyped } from 'graphql'
import type { RunningSandbox } from '../server.ts'
import { settings } from '../settings.ts'
import { agreementConditions } from '../world/agreements.ts'
import { entryFilter } from './entryFilter.ts'

let sandbox: RunningSandbox
beforeEach(async () => {
  // Port 0 lets the system pick a free port, so every address here is built from `sandbox.origin`.
  sandbox = await startSandbox({ port: 0 })
})
afterEach(() => sandbox.close())

/**
 * The given headers come last, so a test could replace the content type as well.
 */
const post = (address: string, body: unknown, headers = {}) =>
  fetch(sandbox.origin + address, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...headers },
    body: JSON.stringify(body),
  })
const stack = `/cms/stacks/${settings.cmsStackKey}`
const access = { access_token: settings.cmsDeliveryToken }

/**
 * Mistakes in a query are answered with 200 too and stand under `errors`, so this suits tests of
 * failing queries. Refused access has another status; tests of that call `post` themselves.
 */
async function query(text: string, variables = {}) {
  const answer = await post(`${stack}?environment=public-prod`, { query: text, variables }, access)
  expect(answer.status).toBe(200)
  return answer.json()
}

test('answers a single entry by its uid, and nothing where there is none', async () => {
  const entry = (uid: string) => `device_management_feature_assets(uid: "${uid}") { title }`
  // Both ask for the same field, so they need aliases: under one name they would be merged and
  // only the first one's `uid` would be read.
  const { data } = await query(`{ found: ${entry('gznc4wmp52284v140a6')} missing: ${entry('x')} }`)
  expect(data).toEqual({ found: { title: expect.any(String) }, missing: null })
})

test('answers several collections with aliases, filters, pictures and pages, in the language asked for', async () => {
  // The fragment's type is put together from the path to it: `all_agreement` gives "AllAgreement"
  // and `items` adds "Items". A type that no entry here can have would be refused.
  const { data } = await query(
    `query Page($locale: String, $key: String!) {
      page: all_pre_sign_in_page(locale: $locale, fallback_locale: true) {
        items { sign_in hero_imageConnection { edges { node { url } } } }
      }
      all_agreement(locale: $locale, where: { key: $key }, fallback_locale: true) {
        items { ...Terms condition { key custom_text { label ref } } }
      }
      all_agreement_aiml(locale: $locale, fallback_locale: true) { items { custom_text { ref } } }
    }
    fragment Terms on AllAgreementItems { name: key }`,
    { locale: 'CA-fr', key: 'selfie-timeline' },
  )

  // Content keeps a picture as a path, and the sandbox's origin is put before it while answering;
  // the port differs from run to run, so the address cannot be written out.
  const url = `${sandbox.origin}/pictures/welcome-hero.svg`
  expect(data.page.items).toEqual([
    { sign_in: 'Se connecter', hero_imageConnection: { edges: [{ node: { url } }] } },
  ])
  expect(data.all_agreement.items).toEqual([
    {
      name: 'selfie-timeline',
      condition: [
        {
          key: 'selfie-photo-storage',
          custom_text: [{ label: expect.stringContaining('ce téléphone'), ref: '' }],
        },
      ],
    },
  ])
  // The language is the locale's without the market, "fr" of "CA-fr". Only paths of documents get
  // it as a parameter; the picture above gets the origin alone.
  expect(data.all_agreement_aiml.items[0].custom_text[2].ref).toBe(
    `${sandbox.origin}/site/documents/photo-analysis?language=fr`,
  )
})

// `$key` is "a" in all rows. In the fourth, "a" passes the `OR` but has the title "A", so only "b"
// meets both conditions.
test.each([
  ['{}', ['a', 'b', 'c']],
  ['{ key: "b" }', ['b']],
  ['{ OR: [{ key: "c" }, { key: $key }] }', ['a', 'c']],
  ['{ OR: [{ key: "a" }, { key: "b" }], title: "B" }', ['b']],
  ['{ OR: [{ key: "none" }] }', []],
])('finds the entries where %s', (where, keys) => {
  // Every field name counts as known here, so the error callback is never used; unknown names are
  // tested through whole queries below.
  const fits = entryFilter(
    valueFromASTUntyped(parseValue(where), { key: 'a' }),
    () => true,
    name => new Error(name),
  )
  const entries = ['a', 'b', 'c'].map(key => ({ key, title: key.toUpperCase() }))
  // The order is that of the entries, not of the filter: `OR` names "c" before "a", yet the answer
  // is a, c.
  expect(entries.filter(fits).map(({ key }) => key)).toEqual(keys)
})

test('tells the kinds of references apart', async () => {
  // Each fragment applies only to nodes whose own `__typename` is the one it names. The type must
  // occur among the entries' nodes, or the query fails.
  const { data } = await query(`{
    all_config_map(where: { title: "Pelto Prod" }) {
      items {
        configsConnection {
          edges {
            node {
              __typename
              ... on ConfigTextField { text: value }
              ... on ConfigList { items { item { value } } }
            }
          }
        }
      }
    }
  }`)
  const nodes = data.all_config_map.items[0].configsConnection.edges.map(
    (edge: { node: unknown }) => edge.node,
  )
  // The second node fits neither fragment, so it has its type name alone: fields of other types
  // are left out, not answered with null.
  expect(nodes).toEqual([
    { __typename: 'ConfigTextField', text: 'care@orvanta.example' },
    { __typename: 'ConfigBooleanField' },
    {
      __typename: 'ConfigList',
      items: [{ item: { value: 'US' } }, { item: { value: 'CA' } }, { item: { value: 'MX' } }],
    },
  ])
})

test('gives an entry that is not translated in English, or not at all without a fallback', async () => {
  // The two differ only in `fallback_locale`. Leaving it out counts as false, and then an entry
  // without any Spanish text is dropped before it gets to the selection.
  const { data } = await query(`{
    with: all_config_map(locale: "US-es", fallback_locale: true) { items { title } }
    without: all_config_map(locale: "US-es") { items { title } }
  }`)
  expect(data).toEqual({ with: { items: [{ title: 'Pelto Prod' }] }, without: { items: [] } })
})

// There is no schema to check against: a field is unknown when no entry of the type has it.
// Subfields can be wrong in both directions, chosen on a plain text or missing on a record.
// Filters under `OR` are checked as deeply as those outside, and locales are compared with their
// case.
test.each([
  ['all_pre_sign_in_pge { items { title } }', 'all_pre_sign_in_pge', 'UNKNOWN_FIELD'],
  ['all_pre_sign_in_page { items { greting } }', 'greting', 'UNKNOWN_FIELD'],
  ['all_pre_sign_in_page { items { title { text } } }', 'title', 'NO_SUBFIELDS'],
  ['all_agreement { items { condition } }', 'condition', 'NO_SUBFIELDS'],
  ['all_agreement(where: { ky: "pairing" }) { items { title } }', 'ky', 'UNKNOWN_FIELD'],
  ['all_agreement(where: { OR: [{ ky: "pairing" }] }) { items { title } }', 'ky', 'UNKNOWN_FIELD'],
  ['all_agreement { items { ... on Agreemnt { title } } }', 'Agreemnt', 'UNKNOWN_TYPE'],
  ['all_agreement(locale: "us-en") { items { title } }', 'us-en', 'INVALID_LOCALE'],
])('refuses { %s } and names what is wrong', async (selection, name, code) => {
  const { errors } = await query(`{ ${selection} }`)
  // Exactly one error is expected, since the first one thrown ends the whole answer. Its code
  // stands one level deeper than usual, in a list under `extensions`.
  expect(errors).toEqual([
    expect.objectContaining({
      message: expect.stringContaining(`"${name}"`),
      extensions: { errors: [expect.objectContaining({ code })] },
    }),
  ])
})

// Each row gets one thing wrong, the token, the environment or the stack, so that the status can
// only come from that check.
test.each([
  [401, `${stack}?environment=public-prod`, { access_token: 'another' }],
  [404, `${stack}?environment=public-test`, access],
  [404, '/cms/stacks/another?environment=public-prod', access],
])('refuses with %d: %s', async (status, address, headers) => {
  expect((await post(address, { query: '{ __typename }' }, headers)).status).toBe(status)
})

test('lays changes over an entry, and takes those of a type away', async () => {
  const change = (body: unknown) => post('/control/content', body)
  // The entry has no `key`, so the change goes to the first one. Its list is laid over item by
  // item: the first reference keeps its `app_name` and gets a new `downtime_active`, and null
  // removes the second.
  await change({
    type: 'all_downtime_config',
    entry: { downtime_config_referencesConnection: [{ downtime_active: true }, null] },
  })
  // This one is found by its `key` and holds for one locale only. An empty list replaces the
  // conditions as a whole, whereas a list of records would be merged with them.
  await change({
    type: 'all_agreement',
    locale: 'JP-ja',
    entry: { key: 'pairing', condition: [] },
  })
  // Without a locale the change holds in all of them, and a null entry empties the type.
  await change({ type: 'all_onboarding_page', entry: null })

  const reference = 'node { ... on DowntimeConfigReference { app_name downtime_active } }'
  const { data } = await query(`{
    all_downtime_config {
      items { downtime_config_referencesConnection { edges { ${reference} } } }
    }
    all_agreement(locale: "JP-ja", where: { key: "pairing" }) { items { condition { key } } }
  }`)
  expect(data).toEqual({
    all_downtime_config: {
      items: [
        {
          downtime_config_referencesConnection: {
            edges: [{ node: { app_name: 'Pelto', downtime_active: true } }],
          },
        },
      ],
    },
    all_agreement: { items: [{ condition: [] }] },
  })
  // `title` must stay a known field although no entry is left. It does because fields are also
  // looked up in the unchanged English entries; otherwise this would be an error, not an empty
  // list.
  expect(await query('{ all_onboarding_page { items { title } } }')).toEqual({
    data: { all_onboarding_page: { items: [] } },
  })
})

test('has a text for every condition that the privacy centre knows', async () => {
  const { data } = await query('{ all_agreement { items { key condition { key } } } }')
  const conditions = data.all_agreement.items.map(
    (item: { key: string; condition: { key: string }[] }) => [
      item.key,
      item.condition.map(({ key }) => key),
    ],
  )
  // The order of the agreements does not matter, but the conditions within each must come in the
  // same order as in `agreementConditions`.
  expect(Object.fromEntries(conditions)).toEqual(agreementConditions)
})
