/*
 * Checks the path from content entries to list rows without rendering: mapping topics and
 * categories, ordering rows, and building the query with its variables.
 */
import { print } from 'graphql'
import { type HelpCenterRow, HelpCenterRowType, helpRows } from './helpRows'
import {
  type HelpCategory,
  helpQuery,
  helpVariables,
  mapContentStackDataToHelpCategoryMap,
  mapContentStackDataToHelpTopic,
} from './helpTopics'

const file = (url: string) => ({ edges: [{ node: { url } }] })
/**
 * The three sources of a video in order of precedence; each case below drops or empties the ones
 * before.
 */
const [videoConnection, youtube_video_id, external_video_url] = [file('/a.mp4'), 'abc', '/b.mp4']

test.each([
  [{ videoConnection, youtube_video_id, external_video_url }, { videoUrl: '/a.mp4' }],
  [{ youtube_video_id, external_video_url }, { youTubeVideoId: 'abc' }],
  [{ videoConnection: file(''), youtube_video_id: '', external_video_url }, { videoUrl: '/b.mp4' }],
  [{ videoConnection: { edges: [] }, steps: [], pre_text: '' }, {}],
])('a topic and a step with %j have %j', (entry, media) => {
  // The entry serves as topic and as its own step, so both must choose the same video. Empty texts
  // and lists must leave no field behind.
  expect(mapContentStackDataToHelpTopic({ ...entry, steps: [entry] })).toEqual({
    title: '',
    ...media,
    steps: [{ text: '', ...media }],
  })
})

test('of two categories with one name the later one stays, and none without a name', () => {
  // The last entry replaces the first and has no title, hence the empty name.
  const entries = [{ unique_name: 'a', title: 'A' }, { title: 'B' }, { unique_name: 'a' }]
  expect([...mapContentStackDataToHelpCategoryMap(entries)]).toEqual([
    ['a', { uniqueName: 'a', name: '', topics: [] }],
  ])
})

const category = (uniqueName: string, ...titles: string[]): [string, HelpCategory] => [
  uniqueName,
  { uniqueName, name: uniqueName.toUpperCase(), topics: titles.map(title => ({ title })) },
]
/**
 * Stored with b before a, so that a case asking for "a b" proves the order comes from the names.
 */
const categories = new Map([category('b', 'b1'), category('a', 'a1', 'a2'), category('empty')])

/**
 * Writes a row as one word: "-" between topics, "=" between groups.
 */
const word = (row: HelpCenterRow) => {
  if (row.type === HelpCenterRowType.Header) return row.title
  if (row.type === HelpCenterRowType.HelpTopic) return row.topic.title
  return row.type === HelpCenterRowType.TopicSeparator ? '-' : '='
}

// "a b none" ends in "=" because b is not the last name, though nothing follows it. The empty
// string splits into one empty name, which has no category.
test.each([
  ['a b', false, 'a1 - a2 b1'],
  ['b a', true, 'B b1 = A a1 - a2'],
  ['a b none', true, 'A a1 - a2 = B b1 ='],
  ['empty b', true, 'EMPTY = B b1'],
  ['b b', false, 'b1 b1'],
  ['', true, ''],
])('the categories "%s", grouped: %s, are the rows "%s"', (names, grouped, rows) => {
  expect(helpRows(categories, names.split(' '), grouped).map(word).join(' ')).toBe(rows)
})

test.each([
  [[], 'where: {}'],
  [['a'], 'where: {unique_name: $name0}'],
  [['a', '"}'], 'where: {OR: [{unique_name: $name0}, {unique_name: $name1}]}'],
])('the categories %j are asked for by variables', (names, filter) => {
  // Spaces inside braces are dropped, so the match does not hang on how the printer sets them.
  const text = print(helpQuery(names.length).document).replace(/\{ /g, '{').replace(/ \}/g, '}')
  expect(text).toContain(filter)
  expect(Object.values(helpVariables(names))).toEqual(names)
})
