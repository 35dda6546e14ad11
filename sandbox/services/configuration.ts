/*
 * Serves configuration maps for a country in three ways: one map by path, several by a list, or
 * chosen fields by a GraphQL query. Each way checks the client id and then loads through the same
 * helper. A map that cannot be found is a 404 when asked for alone, but is just left out when
 * asked for among others. No GraphQL schema is involved: the query is parsed for its field names
 * only, and the country comes from the variables.
 */
import { type FieldNode, Kind, type OperationDefinitionNode, parse } from 'graphql'
import { type Call, Refusal, type Service } from '../router.ts'
import { settings } from '../settings.ts'
import { type ConfigurationMap, configurationMap } from '../world/configuration.ts'
import { expectCountry, expectFields, expectHeaders } from './expect.ts'

const base = '/cloud/contentstack-configuration/v1'
const clients = [settings.configurationClientId, settings.customerClientId]

/** The remote configuration: one map, several maps, or chosen fields of maps, for a country. */
export const configurationService: Service = ({ world }) => {
  const load = (call: Call, name: string, country: string) =>
    configurationMap(world, name, expectCountry(country), call.origin)

  const oneMap = (call: Call) => {
    expectHeaders(call, { client_id: clients })
    // The context of the longer route is not read, so it does not change the answer.
    const { map = '', country = '' } = call.params
    const values = load(call, map, country)
    if (!values) throw new Refusal(404, { error: `No configuration map "${map}"` })
    return { json: { [map]: values } }
  }

  return {
    [`GET ${base}/:map/:country`]: oneMap,
    [`GET ${base}/:map/:country/:context`]: oneMap,

    async [`PUT ${base}/maps`](call) {
      expectHeaders(call, { client_id: clients })
      const { market, configMaps } = expectFields(await call.json(), {
        market: 'text',
        configMaps: 'list',
      })
      const found = configMaps.map(name => [name, load(call, String(name), market)] as const)
      return { json: Object.fromEntries(found.filter(([, values]) => values)) }
    },

    async [`POST ${base}`](call) {
      expectHeaders(call, { client_id: clients })
      const { query, variables } = expectFields(await call.json(), {
        query: 'text',
        variables: 'record',
      })
      const { country, configMaps } = expectFields(variables, {
        country: 'text',
        configMaps: 'list',
      })
      const chosen = selections(query)
      const answer: Record<string, ConfigurationMap> = {}
      for (const [name, fields] of Object.entries(chosen)) {
        // A map must be named both in the query and in the variables; one that is only in the
        // query is skipped.
        const values = configMaps.includes(name) ? load(call, name, country) : undefined
        if (!values) continue
        // A field that the map lacks is answered with null, while values such as false, 0 or an
        // empty text stay as they are.
        answer[name] = Object.fromEntries(fields.map(field => [field, values[field] ?? null]))
      }
      return { json: { data: { configMaps: answer } } }
    },
  }
}

/** Field names by map, from `configMaps(...) {Cart { a,b }Checkout { c }}`. */
function selections(query: string): Record<string, string[]> {
  // Fragments are passed over, and a node without a selection set gives an empty list.
  const fields = (node: FieldNode | OperationDefinitionNode | undefined) =>
    (node?.selectionSet?.selections ?? []).filter(selection => selection.kind === Kind.FIELD)
  let operation: OperationDefinitionNode | undefined
  try {
    operation = parse(query).definitions.find(node => node.kind === Kind.OPERATION_DEFINITION)
  } catch (error) {
    throw new Refusal(400, { errors: [{ message: (error as Error).message }] })
  }
  const maps = fields(operation).find(field => field.name.value === 'configMaps')
  if (!maps) throw new Refusal(400, { errors: [{ message: 'The query must ask for configMaps' }] })
  // The query `{ configMaps { Cart { a b } } }` gives { Cart: ['a', 'b'] }. Aliases are ignored,
  // and of a map asked for twice the last selection wins.
  return Object.fromEntries(
    fields(maps).map(map => [map.name.value, fields(map).map(field => field.name.value)]),
  )
}
