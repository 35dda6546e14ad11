import {
  buildSchema,
  type DocumentNode,
  execute,
  GraphQLError,
  type GraphQLSchema,
  getOperationAST,
  parse,
  validate,
} from 'graphql'
import type { Answer, Call } from '../router.ts'
import { expectFields } from './expect.ts'

export { buildSchema }

/**
 * Answers a GraphQL request by a schema. A field that it does not know, a variable of the wrong kind
 * and one that the document does not declare are refused, with the reason.
 */
export async function graphqlAnswer(
  call: Call,
  schema: GraphQLSchema,
  rootValue: Record<string, unknown>,
): Promise<Answer> {
  const request = await call.json()
  const { query } = expectFields(request, { query: 'text' })
  const variableValues = request.variables
    ? expectFields(request, { variables: 'record' }).variables
    : {}
  const operationName =
    typeof request.operationName === 'string' ? request.operationName : undefined

  let document: DocumentNode
  try {
    document = parse(query)
  } catch (error) {
    return refused([error as GraphQLError])
  }
  const mistakes = validate(schema, document)
  if (mistakes.length > 0) return refused(mistakes)
  const declared = getOperationAST(document, operationName)?.variableDefinitions ?? []
  const names = declared.map(definition => definition.variable.name.value)
  const unknown = Object.keys(variableValues).filter(name => !names.includes(name))
  if (unknown.length > 0)
    return refused([
      new GraphQLError(`The document declares no variable "$${unknown.join(', $')}"`),
    ])

  const result = await execute({ schema, document, rootValue, variableValues, operationName })
  // Without data the request itself was wrong, as with a variable of another type.
  return result.data === undefined ? refused(result.errors ?? []) : { json: result }
}

const refused = (errors: readonly GraphQLError[]): Answer => ({ status: 400, json: { errors } })
