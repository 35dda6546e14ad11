/*
 * Answers GraphQL queries without a schema: the entries themselves decide which types and fields
 * exist. A request is checked for access and parsed; then each field at the top is put into its
 * locale, changed by what was posted, filtered, and cut down by `select`. Mistakes in a query are
 * thrown as GraphQL errors from any depth and become an answer in the handler, while refusals pass
 * through it. A second route shows the documents as pages.
 */
import { GraphQLError, getOperationAST, parse } from 'graphql'
import * as contentTypes from '../content/index.ts'
import { documents } from '../content/shared/documents.ts'
import { type Call, Refusal, type Service } from '../router.ts'
import { expectFields } from '../services/expect.ts'
import { messagePage, pageLanguage } from '../services/page.ts'
import { settings } from '../settings.ts'
import { markets } from '../world/markets.ts'
import type { World } from '../world/world.ts'
import { type Content, entriesIn, languageOf, withChanges } from './content.ts'
import { entryFilter } from './entryFilter.ts'
import { type Fields, isRecord } from './fields.ts'
import {
  argumentsOf,
  contentError,
  fragmentsOf,
  type Query,
  type Selected,
  select,
  selectedFields,
  typeName,
} from './select.ts'

const locales = new Set(
  markets.flatMap(({ country, languages }) => languages.map(language => `${country}-${language}`)),
)

/**
 * Only own names count, so "toString" is not taken for a document.
 */
const isDocument = (name: string): name is keyof typeof documents => Object.hasOwn(documents, name)

/** The CMS's delivery service: GraphQL over the entries of `content/`. */
export const cmsService: Service = ({ world }) => ({
  async 'POST /cms/stacks/:key'(call) {
    expectAccess(call)
    const { query } = expectFields(await call.json(), { query: 'text' })
    try {
      // The body can be asked for again because the call keeps it after the first reading.
      return { json: { data: answer(world, call.origin, query, await call.json()) } }
    } catch (error) {
      // Syntax errors from `parse` end up here as well, not only those of `contentError`.
      if (error instanceof GraphQLError) return { json: { data: null, errors: [error] } }
      throw error
    }
  },

  'GET /site/documents/:name'({ params, query, headers }) {
    const { name = '' } = params
    if (!isDocument(name)) throw new Refusal(404, { error: `No document "${name}"` })
    const language = pageLanguage(query.get('language'), headers['accept-language'])
    return { html: messagePage(language, documents[name]) }
  },
})

function expectAccess({ params, headers, query }: Call) {
  if (params.key !== settings.cmsStackKey)
    throw new Refusal(404, { error_message: `There is no stack "${params.key}"` })
  if (headers.access_token !== settings.cmsDeliveryToken)
    throw new Refusal(401, { error_message: 'The delivery token (access_token) is not valid' })
  if (query.get('environment') !== 'public-prod')
    throw new Refusal(404, { error_message: 'Content is published to "public-prod" only' })
}

function answer(world: World, origin: string, text: string, request: Fields): Fields {
  const document = parse(text)
  const name = typeof request.operationName === 'string' ? request.operationName : undefined
  // Without a name this finds an operation only if the document has just one; with several the
  // result is null and the query is refused below.
  const operation = getOperationAST(document, name)
  if (operation?.operation !== 'query')
    throw contentError('The document must hold the query to answer', 'INVALID_QUERY')
  const variables = isRecord(request.variables) ? request.variables : {}
  // The language is only a start: `collection` replaces it with that of its own locale, so one
  // query may mix languages.
  const query: Query = { origin, language: 'en', variables, fragments: fragmentsOf(document) }
  const answers = [...selectedFields([operation.selectionSet], query)].map(([key, selected]) => [
    key,
    selected.field.name.value === '__typename' ? 'Query' : collection(world, selected, query),
  ])
  return Object.fromEntries(answers)
}

/** The entries of a type, or the one with the given `uid`: those types do not begin with "all_". */
function collection(world: World, { field, nodes }: Selected, query: Query) {
  const type = field.name.value
  const isEntry = !type.startsWith('all_')
  const { locale = 'US-en', fallback_locale, ...filters } = argumentsOf(field, query)
  // A single entry takes `uid` where a collection takes `where`; the other of the two lands in
  // `rest` and is refused as unknown.
  const { [isEntry ? 'uid' : 'where']: where, ...rest } = filters
  const [unknownArgument] = Object.keys(rest)
  if (unknownArgument)
    throw contentError(`Unknown argument "${unknownArgument}" on "${type}"`, 'UNKNOWN_FIELD', field)
  if (typeof locale !== 'string' || !locales.has(locale))
    throw contentError(`There is no locale "${locale}"`, 'INVALID_LOCALE', field)

  const content = (contentTypes as Record<string, Content>)[type]
  if (!content) throw contentError(`Cannot query field "${type}"`, 'UNKNOWN_FIELD', field)
  const unchanged = entriesIn(content, locale, fallback_locale === true)
  const entries = withChanges(world, type, locale, unchanged)

  // Fields are looked up in these, not just in the entries found. The English ones keep a field
  // known when the locale has no entries, and the changed ones add fields that only a change
  // brought in.
  const known = [...entriesIn(content, 'US-en'), ...entries]
  const own = { ...query, language: languageOf(locale) }
  if (isEntry) {
    const entry = entries.find(it => it.uid === where)
    // No entry gives null before the selection is looked at, so misspelt fields go unnoticed in
    // that case.
    return entry ? select(entry, known, nodes, typeName(type), own) : null
  }
  const isKnown = (name: string) => known.some(entry => name in entry)
  const fits = entryFilter(where, isKnown, name =>
    contentError(`"${type}" has no "${name}" to filter by`, 'UNKNOWN_FIELD', field),
  )
  const items = entries.filter(fits)
  const result = { total: items.length, items }
  // The second argument has the shape of the result but holds all known entries, so a wrong field
  // is reported even if the filter left nothing.
  return select(result, [{ total: 0, items: known }], nodes, typeName(type), own)
}
