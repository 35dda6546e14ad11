import {
  type ASTNode,
  type DocumentNode,
  type FieldNode,
  type FragmentDefinitionNode,
  GraphQLError,
  Kind,
  type SelectionSetNode,
  valueFromASTUntyped,
} from 'graphql'
import { type Fields, isRecord, Json } from './fields.ts'

/** What all selections read: the document's fragments and variables, and what addresses need. */
export type Query = {
  origin: string
  /** Of the entries that are selected */
  language: string
  variables: Fields
  fragments: Map<string, FragmentDefinitionNode>
}

export type Selected = { field: FieldNode; nodes: FieldNode[] }

/** An error as the CMS words it: the app reads the code. */
export const contentError = (message: string, code: string, nodes?: ASTNode | readonly ASTNode[]) =>
  new GraphQLError(message, { nodes, extensions: { errors: [{ code, message }] } })

export const fragmentsOf = (document: DocumentNode) =>
  new Map(
    document.definitions
      .filter(node => node.kind === Kind.FRAGMENT_DEFINITION)
      .map(node => [node.name.value, node]),
  )

export const argumentsOf = (field: FieldNode, { variables }: Query): Fields =>
  Object.fromEntries(
    (field.arguments ?? []).map(({ name, value }) => [
      name.value,
      valueFromASTUntyped(value, variables),
    ]),
  )

/** all_shared_strings: AllSharedStrings */
export const typeName = (name: string) =>
  name
    .replace(/Connection$/, '')
    .split('_')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join('')

/**
 * Fields by the name under which they are answered. `isOf` says whether a fragment on a type
 * applies, and fails for a type that does not exist.
 */
export function selectedFields(
  sets: (SelectionSetNode | undefined)[],
  query: Query,
  isOf: (type: string, node: ASTNode) => boolean = () => true,
): Map<string, Selected> {
  const found = new Map<string, Selected>()
  const collect = (set: SelectionSetNode | undefined) => {
    for (const selection of set?.selections ?? []) {
      if (selection.kind === Kind.FIELD) {
        const key = selection.alias?.value ?? selection.name.value
        const earlier = found.get(key)
        if (earlier) earlier.nodes.push(selection)
        else found.set(key, { field: selection, nodes: [selection] })
        continue
      }
      const fragment =
        selection.kind === Kind.FRAGMENT_SPREAD
          ? query.fragments.get(selection.name.value)
          : selection
      if (!fragment) throw contentError(`Unknown fragment`, 'INVALID_QUERY', selection)
      const type = fragment.typeCondition?.name.value
      if (type === undefined || isOf(type, selection)) collect(fragment.selectionSet)
    }
  }
  for (const set of sets) collect(set)
  return found
}

/** Pictures, sounds, videos and the maker's pages are kept as paths, since the sandbox may be anywhere. */
export function withOrigin(
  value: string,
  { origin, language }: Pick<Query, 'origin' | 'language'>,
) {
  const address = /^\/(pictures|sounds|videos|site|shop|commerce)\b/.test(value)
    ? origin + value
    : value
  return /^(\/site\/)?documents\//.test(value) ? `${address}?language=${language}` : address
}

const isList = Array.isArray as (value: unknown) => value is unknown[]

/**
 * The selected fields of a record. `others` are all values that stand in this place in any entry:
 * a field that none of them has is misspelt.
 */
export function select(
  record: Fields,
  others: unknown[],
  nodes: readonly FieldNode[],
  type: string,
  query: Query,
): Fields {
  const siblings = others.flat().filter(isRecord)
  const own = typeof record.__typename === 'string' ? record.__typename : type
  const types = new Set([type, ...siblings.map(it => it.__typename)])
  const isOf = (condition: string, node: ASTNode) => {
    if (types.has(condition)) return condition === own
    throw contentError(`Unknown type "${condition}" in "${type}"`, 'UNKNOWN_TYPE', node)
  }
  const answer: Fields = {}
  const sets = nodes.map(node => node.selectionSet)
  for (const [key, { field, nodes: same }] of selectedFields(sets, query, isOf)) {
    const name = field.name.value
    if (name === '__typename') {
      answer[key] = own
      continue
    }
    if (!siblings.some(sibling => name in sibling))
      throw contentError(`Cannot query field "${name}" on type "${own}"`, 'UNKNOWN_FIELD', same)
    const values = siblings.map(sibling => sibling[name])
    const inner = type + typeName(name)
    answer[key] = name.endsWith('Connection')
      ? connection(record[name], values, same, inner, query)
      : fieldValue(record[name], values, same, inner, query)
  }
  return answer
}

function fieldValue(
  value: unknown,
  others: unknown[],
  nodes: readonly FieldNode[],
  type: string,
  query: Query,
): unknown {
  const chooses = nodes.some(node => node.selectionSet)
  const hasFields = others.flat().some(isRecord)
  const name = nodes[0]?.name.value
  if (hasFields && !chooses)
    throw contentError(`Field "${name}" must have a selection of subfields`, 'NO_SUBFIELDS', nodes)
  if (chooses && !hasFields && others.flat().some(it => it !== null && it !== undefined))
    throw contentError(`Field "${name}" has no subfields`, 'NO_SUBFIELDS', nodes)
  if (value === undefined || value === null) return null
  if (isList(value)) return value.map(item => fieldValue(item, others, nodes, type, query))
  if (value instanceof Json) return value.value
  if (isRecord(value)) return select(value, others, nodes, type, query)
  return typeof value === 'string' ? withOrigin(value, query) : value
}

/** A picture is kept as its address, a referenced entry as its fields. */
const toNode = (value: unknown) =>
  typeof value === 'string'
    ? { __typename: 'SysAsset', url: value, title: null, filename: value.split('/').at(-1) }
    : value

/** References and pictures: `{ edges { node { url } } }`. */
function connection(
  value: unknown,
  others: unknown[],
  nodes: readonly FieldNode[],
  type: string,
  query: Query,
) {
  const toConnection = (targets: unknown) => {
    const list = (isList(targets) ? targets : [targets]).filter(
      it => it !== null && it !== undefined,
    )
    return { totalCount: list.length, edges: list.map(target => ({ node: toNode(target) })) }
  }
  const example = { totalCount: 0, edges: [{ node: toNode('') }] }
  const isPicture = !others.flat().some(isRecord)
  const siblings = [...others.map(toConnection), ...(isPicture ? [example] : [])]
  // Fragments on pictures name their one common type.
  const ownType = isPicture ? 'SysAssetConnection' : `${type}Connection`
  return select(toConnection(value), siblings, nodes, ownType, query)
}
