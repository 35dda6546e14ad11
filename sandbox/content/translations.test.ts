/*
 * Checks that the texts of the app exist in every language and keep their placeholders. The
 * function gaps walks any content recursively and returns one line for each fault, so a failing
 * test lists all of them at once. The tests feed it the content types folder by folder, then the
 * texts of the services, then the documents.
 */
import { readdirSync } from 'node:fs'
import path from 'node:path'
import { Localized } from '../cms/fields.ts'
import { bodyAwards } from '../world/bodyAwards.ts'
import { predefinedRoutines } from '../world/bodyRoutines.ts'
import { facialAwards } from '../world/facialAwards.ts'
import { scoreMessages } from '../world/facialScore.ts'
import { readerNotes } from '../world/privacyPreferences.ts'
import { defaultTreatments, predefinedTreatments } from '../world/treatments.ts'
import * as contentTypes from './index.ts'
import { documents } from './shared/documents.ts'

/** Every text that people see speaks all languages of the app. */
const folders = [
  'firstRun',
  'home',
  'products',
  'checkout',
  'profile',
  'consultations',
  'skinConsultation',
  'profileConsultation',
  'selfies',
  'routines',
  'account',
  'agreements',
  'shared',
  'devices',
  'devices/help',
  'awards',
  'usage',
  'bodyGoals',
  'bodyResults',
  'bodyScores',
  'routineLibrary',
]
const languages = ['en', 'es', 'fr', 'de', 'ja', 'zh-chs']

/** Fields that no screen shows. */
const unseen =
  /^(__typename|key|type|parent|slug|root_nav|cta|url|ref|href|style|theme|alignment|text_position|error_type|accessibility_label|unique_name|navigation|identifier|badge|color|sku|products|trending_routines|.*reference|.*_key|param_.*|.*_(id|url|version)|.*Connection)$/
/** Entries whose title only tells editors what they are. */
const withUnseenTitle = `
  agreement home_page_v2 japan_regulatory market_selection market_selection_form onboarding_page
  pelto_error_page pelto_update_version pre_sign_in_page shared_strings common_strings login_prompt
  battery_indicator_component device_disconnected_alert_component device_management_assets
  device_management_strings device_pairing_page device_prepare_page device_recover_page
  device_update_required_page glisane_heads glisane_treatment_sources glisane_treatment_urls
  glisane_treatment_zone_sub_area glisane_treatment_zones corvessa_area corvessa_area_category
  corvessa_routine_consideration_set corvessa_routine_images corvessa_routine_product_set
  corvessa_routine_source corvessa_sound corvessa_current_goal_widget corvessa_set_goals_per_day
  corvessa_onboarding_benefits_page corvessa_onboarding_complete_page corvessa_onboarding_routine_page
  corvessa_onboarding_set_goals corvessa_onboarding_welcome_page`
  .trim()
  .split(/\s+/)
/**
 * The first pattern matches only a title at the top of an entry, such as all_login_prompt.title or
 * all_login_prompt.0.title; titles deeper down are still checked. Without a match the lookup is
 * for '', which the list never contains. The second exempts stored answers such as since in
 * all_you_section.
 */
const isForEditors = (way: string) =>
  withUnseenTitle.includes(/^all_(\w+)(\.\d+)?\.title$/.exec(way)?.[1] ?? '') ||
  /\.q_options\.\d+\.value$/.test(way)

/** The same in every language. */
const names = ['Glisane', 'Corvessa', 'Orvanta', '© Orvanta', 'IBAN']
/**
 * Two letters in a row, of any script, count as words, so '2' or '%' needs no translation.
 */
const hasWords = (text: string) => /\p{L}{2}/u.test(text) && !names.includes(text)

/**
 * Sorted, because languages may put placeholders in a different order; repeats are kept, so their
 * number must match too. The greeting with {Name} gives '{Name}', a text without any gives ''.
 */
const placeholders = (text: unknown) =>
  String(text)
    .match(/\{[\w ]+\}|%\w+%|\$\d/g)
    ?.sort()
    .join() ?? ''

/** What is missing, each with the way to its text. */
function gaps(value: unknown, way: string): string[] {
  if (value instanceof Localized && typeof value.values.en === 'string') {
    const { en, ...others } = value.values
    // An empty translation counts as missing, like an absent one.
    const missing = languages.filter(language => !value.values[language])
    const changed = Object.keys(others).filter(it => placeholders(others[it]) !== placeholders(en))
    return [
      ...missing.map(language => `${way} in ${language}`),
      ...changed.map(language => `${placeholders(en)} of ${way} in ${language}`),
    ]
  }
  // Strings must end here: walked like objects, a single character would contain itself and the
  // recursion would never stop.
  if (typeof value === 'string') {
    // Items of a list are judged by the name of the list: all_x.tips.0 gives tips.
    const field = way.split('.').findLast(part => !/^\d+$/.test(part)) ?? ''
    const isText = hasWords(value) && !unseen.test(field) && !isForEditors(way)
    return isText ? [`${way} in all but English`] : []
  }
  // Null and undefined become an empty object, and numbers and booleans have no entries, so none
  // of them yields a gap.
  const parts = value instanceof Localized ? value.values : (value ?? {})
  return Object.entries(parts).flatMap(([name, part]) => gaps(part, `${way}.${name}`))
}

test.each(folders)('all texts of %s are there in every language', folder => {
  // Reads only the folder itself, which is why devices/help is listed beside devices.
  const files = readdirSync(path.join(__dirname, folder)).filter(file => file.startsWith('all_'))
  // Without this, a folder with no content types would pass unchecked.
  expect(files).not.toEqual([])
  const types = Object.entries(contentTypes).filter(([type]) => files.includes(`${type}.ts`))
  // Fails when a file is not exported from the index under its own name, as its texts would
  // otherwise be skipped.
  expect(types).toHaveLength(files.length)
  expect(types.flatMap(([type, content]) => gaps(content, type))).toEqual([])
})

test('what the services name is there in every language', () => {
  // The object's keys become part of the reported way, as in services.bodyAwards.
  const named = { facialAwards, bodyAwards, defaultTreatments, predefinedTreatments }
  expect(gaps({ ...named, predefinedRoutines, scoreMessages, readerNotes }, 'services')).toEqual([])
})

test('the documents are there in every language', () => {
  expect(gaps(documents, 'documents')).toEqual([])
})
