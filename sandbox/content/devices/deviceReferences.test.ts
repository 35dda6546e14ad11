/** @jest-environment ./sandbox/testEnvironment.cjs */
import { CorvessaAreaType } from '@qv/device-records/routines/CorvessaAreaType'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import {
  CorvessaAreaCategoryType,
  CorvessaRoutineSourceType,
} from '@qv/device-records/routines/Routine'
import {
  TreatmentHeadType,
  TreatmentSourceType,
  TreatmentZoneAreaType,
  TreatmentZoneSubAreaType,
} from '@qv/device-records/treatments/GlisaneTreatment'
import type { RunningSandbox } from '../../server.ts'
import { settings } from '../../settings.ts'

let sandbox: RunningSandbox
beforeAll(async () => {
  // Port 0 conventionally asks the system for a free port, so the tests take the address from
  // sandbox.origin.
  sandbox = await startSandbox({ port: 0 })
})
afterAll(() => sandbox.close())

/**
 * Sends a GraphQL query as the body of a POST and returns its data. The locale travels as a
 * variable, which is why the queries below declare $locale.
 */
async function ask(text: string, locale = 'US-en') {
  const stack = `/cms/stacks/${settings.cmsStackKey}?environment=public-prod`
  const answer = await fetch(sandbox.origin + stack, {
    method: 'POST',
    headers: { 'content-type': 'application/json', access_token: settings.cmsDeliveryToken },
    body: JSON.stringify({ query: text, variables: { locale } }),
  })
  const { data, errors } = await answer.json()
  // GraphQL can return errors beside partial data, so they are checked before a test reads
  // anything.
  expect(errors).toBeUndefined()
  return data
}

/**
 * Wraps a selection for one content type: items('all_corvessa_routine_source', 'sources { type
 * name }') gives all_corvessa_routine_source(...) { items { sources { type name } } }.
 */
const items = (type: string, fields: string) =>
  `${type}(locale: $locale, fallback_locale: true) { items { ${fields} } }`
/**
 * load searches for these very names, "edges" and "url", so renaming or aliasing them would blind
 * it.
 */
const file = 'edges { node { url } }'

/**
 * The list elements are read through inline fragments on a named type. An element of another type
 * would bring back just its __typename, and inner would then find undefined in its place.
 */
const face = `query fetchAllGlisaneContentStackData($locale: String!) {
  ${items(
    'all_glisane_treatment_sources',
    `treatment_sources { __typename ... on GlisaneTreatmentSourcesTreatmentSourcesTreatmentSource {
      Treatment_Source { type name }
    } }`,
  )}
  ${items(
    'all_glisane_treatment_zones',
    `treatment_zone_areas { __typename ... on GlisaneTreatmentZonesTreatmentZoneAreasTreatmentZoneArea {
      treatment_zone_area {
        type name is_face_zone head_types sub_areas default_duration min_duration max_duration
        image_urlConnection { ${file} }
        run_image_urlConnection { ${file} }
        run_v2_image_urlConnection { ${file} }
      }
    } }`,
  )}
  ${items(
    'all_glisane_heads',
    `treatment_head_sets { __typename ... on GlisaneHeadsTreatmentHeadSetsTreatmentHeadSet {
      treatment_head_set { head_id types name description image_urlConnection { ${file} } }
    } }`,
  )}
  ${items(
    'all_glisane_treatment_zone_sub_area',
    `sub_areas { __typename ... on GlisaneTreatmentZoneSubAreaSubAreasSubArea {
      sub_area {
        type name image_urlConnection { ${file} } kexi_score_image_urlConnection { ${file} }
      }
    } }`,
  )}
  ${items(
    'all_glisane_treatment_urls',
    `images { __typename ... on GlisaneTreatmentUrlsImagesImage {
      image { image_urlConnection { ${file} } }
    } }`,
  )}
}`

/**
 * These lists hold their fields directly, so the tests can read them without inner.
 */
const body = `query fetchAllCorvessaContentStackData($locale: String!) {
  ${items('all_corvessa_area_category', `area_category { name type iconConnection { ${file} } }`)}
  ${items(
    'all_corvessa_area',
    `areas {
      name type category routine_type force_product_meter
      iconConnection { ${file} }
      pre_run_imageConnection { ${file} }
      run_imageConnection { ${file} }
      complete_imageConnection { ${file} }
    }`,
  )}
  ${items('all_corvessa_routine_source', 'sources { type name }')}
  ${items('all_corvessa_sound', `sounds { sound_id name sound_fileConnection { ${file} } }`)}
  ${items('all_corvessa_routine_images', `imagesConnection { ${file} }`)}
  ${items('all_corvessa_routine_product_set', 'product_sets { routine_type products { sku show_cart } }')}
}`

const considerations = `query fetchAllCorvessaContentStackData2($locale: String!) {
  ${items('all_corvessa_routine_consideration_set', 'consideration_sets { routine_type products { sku } }')}
}`

type Entry = { type: number; name: string }
const typesOf = (entries: Entry[]) => {
  // Comparing the nameless entries with an empty list makes a failure print them. The types come
  // back in the order of the answer, so callers compare order and repeats too.
  expect(entries.filter(({ name }) => !name)).toEqual([])
  return entries.map(({ type }) => type)
}

/** Asks for every file that an answer names; each place must name one. */
async function load(answer: unknown) {
  const text = JSON.stringify(answer)
  // JSON.stringify adds no spaces here, so an empty connection at whatever depth reads exactly
  // like this.
  expect(text).not.toContain('"edges":[]')
  // The set drops repeated addresses. Without a match, match gives null, the set stays empty and
  // load returns 0.
  const addresses = [...new Set(text.match(/(?<="url":")[^"]+/g))]
  const files = await Promise.all(addresses.map(address => fetch(address)))
  expect(files.filter(({ ok }) => !ok).map(({ url }) => url)).toEqual([])
  return addresses.length
}

test('every part of the face and every head has a name and pictures', async () => {
  const data = await ask(face)
  // Takes off the wrapper around each element, such as
  // treatment_zone_areas[0].treatment_zone_area.
  const inner = (type: string, list: string, field: string) =>
    data[type].items[0][list].map((element: Record<string, unknown>) => element[field])

  const sources = inner('all_glisane_treatment_sources', 'treatment_sources', 'Treatment_Source')
  expect(typesOf(sources)).toEqual(Object.values(TreatmentSourceType))
  const zones = inner('all_glisane_treatment_zones', 'treatment_zone_areas', 'treatment_zone_area')
  expect(typesOf(zones)).toEqual(Object.values(TreatmentZoneAreaType))
  const parts = inner('all_glisane_treatment_zone_sub_area', 'sub_areas', 'sub_area')
  expect(typesOf(parts)).toEqual(Object.values(TreatmentZoneSubAreaType))
  const heads = inner('all_glisane_heads', 'treatment_head_sets', 'treatment_head_set')
  // A head lists several types and heads may share them, so they are flattened and repeats
  // dropped.
  const types = new Set(heads.flatMap((head: { types: number[] }) => head.types))
  expect([...types].sort()).toEqual(Object.values(TreatmentHeadType))
  expect(await load(data)).toBeGreaterThan(90)

  // The default must lie above the minimum but may equal the maximum: 30, 60, 60 passes, while 60,
  // 60, 90 fails.
  for (const { min_duration, default_duration, max_duration } of zones) {
    expect(min_duration).toBeLessThan(default_duration)
    expect(default_duration).toBeLessThanOrEqual(max_duration)
    expect(max_duration).toBeLessThanOrEqual(240)
  }
})

test('the zones of the default treatments cover what their devices report', async () => {
  const data = await ask(face)
  // Takes the first six zones by position and turns their parts into a bit field, part n adding 2
  // ** n. Parts 0, 1, 2 and 3 give 1 + 2 + 4 + 8 = 15. A part listed twice would carry into the
  // next bit.
  const fields = data.all_glisane_treatment_zones.items[0].treatment_zone_areas
    .slice(0, 6)
    .map(
      ({ treatment_zone_area: { sub_areas } }: { treatment_zone_area: { sub_areas: number[] } }) =>
        sub_areas.reduce((sum, part) => sum + 2 ** part, 0),
    )
  // With distinct parts, 1344 is 1024 + 256 + 64, parts 10, 8 and 6, and 2688 is the same moved up
  // by one. The six fields share no bit and add up to 2 ** 26 - 1, so parts 0 to 25 occur once
  // each.
  expect(fields).toEqual([15, 86032, 172064, 66846720, 1344, 2688])
})

test('every part of the body has a name and pictures, and every sound but silence a file', async () => {
  const data = await ask(body, 'DE-de')
  expect(typesOf(data.all_corvessa_area_category.items[0].area_category)).toEqual(
    Object.values(CorvessaAreaCategoryType),
  )
  expect(typesOf(data.all_corvessa_area.items[0].areas)).toEqual(Object.values(CorvessaAreaType))
  // With fallback_locale a missing translation can be filled from another language, so a German
  // name shows that the locale took effect.
  expect(data.all_corvessa_area.items[0].areas[0].name).toBe('Unterschenkel links')
  expect(typesOf(data.all_corvessa_routine_source.items[0].sources)).toEqual(
    Object.values(CorvessaRoutineSourceType),
  )

  // Silence must come first in the list. It has no file, and load refuses empty edges, so it is
  // left out of what load gets.
  const [silence, ...sounds] = data.all_corvessa_sound.items[0].sounds
  expect(silence.sound_fileConnection.edges).toEqual([])
  expect(sounds.length).toBeGreaterThan(5)
  await load({ ...data, all_corvessa_sound: sounds })
})

test('every kind of routine has its products', async () => {
  const { all_corvessa_routine_product_set } = await ask(body)
  const { all_corvessa_routine_consideration_set } = await ask(considerations)
  for (const sets of [
    all_corvessa_routine_product_set.items[0].product_sets,
    all_corvessa_routine_consideration_set.items[0].consideration_sets,
  ]) {
    const types = sets.map((set: { routine_type: number }) => set.routine_type)
    // Equality with the full list rules out a missing, repeated or misplaced routine type.
    expect(types).toEqual(Object.values(CorvessaRoutineType))
    expect(sets.filter((set: { products: unknown[] }) => set.products.length === 0)).toEqual([])
  }
})
