import { type DocumentNode, gql, type TypedDocumentNode } from '@apollo/client'
import { type Answer as AnswerOf, type Fields, writeQuery } from './fields'

/**
 * What comes of an entry: editors may leave any field empty, also in the items of a list. An empty
 * field is absent, never null.
 */
export type Entry<T> = T extends null
  ? never
  : T extends readonly (infer Item)[]
    ? Entry<Item>[]
    : T extends object
      ? { [Name in keyof T]?: Entry<T[Name]> }
      : T

type Answer<Entries> = { [Name in keyof Entries]: { items: Entries[Name][] } }

type Options = {
  /**
   * What is in the cache shows at once. By default the network is asked all the same, so that the
   * editors' changes are seen; "cache first" asks only for what is not there.
   */
  policy: 'cache, then network' | 'cache first' | 'network'
  /** A page without an entry is an error page, or it stands without its texts. */
  missing: 'fails' | 'is empty'
  /** The collections without which the page fails, where it can stand without the others */
  needs?: readonly string[]
}

/** A question to the CMS. `Entries` names its collections by their aliases in the document. */
export type ContentQuery<Entries, Variables = object> = Options & {
  document: TypedDocumentNode<Answer<Entries>, { locale: string } & Variables>
}

/** What comes for a query while the editors leave nothing empty; see `Entry`. */
export type CollectionsOf<Query> =
  Query extends ContentQuery<infer Entries, never> ? Entries : never

/** For what the fields of `contentQuery` cannot say, such as entries of several types */
export const documentQuery = <Entries, Variables = object>(
  document: DocumentNode,
  { policy = 'cache, then network', missing = 'fails', needs }: Partial<Options> = {},
): ContentQuery<Entries, Variables> => ({ document, policy, missing, needs })

/**
 * Describes a page by the fields of its collections: both the question and the type of the answer
 * come from that. `variables` are the names of what `where` leaves open.
 */
export const contentQuery = <
  const Collections extends Fields,
  const Variable extends string = never,
>(
  operation: string,
  collections: Collections,
  {
    variables = [],
    ...options
  }: Partial<Options> & {
    needs?: readonly (keyof Collections)[]
    variables?: readonly Variable[]
  } = {},
): ContentQuery<AnswerOf<Collections>, Record<Variable, string>> =>
  documentQuery(gql(writeQuery(operation, collections, variables)), options)
