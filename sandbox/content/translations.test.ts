import { readdirSync } from 'node:fs'
import path from 'node:path'
import { Localized } from '../cms/fields.ts'
import * as contentTypes from './index.ts'
import { documents } from './shared/documents.ts'

/** Here people enter, so every text speaks all languages of the app. Elsewhere English will do. */
const folders = [
  'firstRun',
  'home',
  'profile',
  'routines',
  'account',
  'agreements',
  'shared',
  'devices/help',
]
const languages = ['en', 'es', 'fr', 'de', 'ja', 'zh-chs']

/** Fields that no screen shows. */
const unseen =
  /^(__typename|key|slug|root_nav|cta|url|ref|style|theme|alignment|text_position|error_type|accessibility_label|unique_name|youtube_video_id|.*reference|param_.*|.*_version|.*Connection)$/
/** Entries whose title only tells editors what they are. */
const withUnseenTitle = [
  'all_agreement',
  'all_home_page_v2',
  'all_japan_regulatory',
  'all_market_selection',
  'all_market_selection_form',
  'all_onboarding_page',
  'all_pelto_error_page',
  'all_pelto_update_version',
  'all_pre_sign_in_page',
  'all_shared_strings',
].map(type => new RegExp(`^${type}(\\.\\d+)?\\.title$`))
/** The same in every language. */
const names = ['Glisane', 'Corvessa', '© Orvanta', '']

const placeholders = (text: unknown) =>
  String(text)
    .match(/\{\w+\}/g)
    ?.join() ?? ''

/** What is missing, each with the way to its text. */
function gaps(value: unknown, way: string): string[] {
  if (value instanceof Localized && typeof value.values.en === 'string') {
    const { en, ...others } = value.values
    const missing = languages.filter(language => !value.values[language])
    const changed = Object.keys(others).filter(it => placeholders(others[it]) !== placeholders(en))
    return [
      ...missing.map(language => `${way} in ${language}`),
      ...changed.map(language => `${placeholders(en)} of ${way} in ${language}`),
    ]
  }
  if (typeof value === 'string') {
    const isText = !unseen.test(way.split('.').at(-1) ?? '') && !names.includes(value)
    return isText && !withUnseenTitle.some(it => it.test(way)) ? [`${way} in all but English`] : []
  }
  const parts = value instanceof Localized ? value.values : (value ?? {})
  return Object.entries(parts).flatMap(([name, part]) => gaps(part, `${way}.${name}`))
}

test.each(folders)('all texts of %s are there in every language', folder => {
  const files = readdirSync(path.join(__dirname, folder)).filter(file => file.startsWith('all_'))
  expect(files).not.toEqual([])
  const types = Object.entries(contentTypes).filter(([type]) => files.includes(`${type}.ts`))
  expect(types).toHaveLength(files.length)
  expect(types.flatMap(([type, content]) => gaps(content, type))).toEqual([])
})

test('the documents are there in every language', () => {
  expect(gaps(documents, 'documents')).toEqual([])
})
