import type { Picture } from './picture'

const selection = Symbol('selection')

/** What the CMS has in a field; `T` is how it comes. */
export type Field<T> = {
  readonly [selection]: string
  /** The CMS's own name, where the app uses another */
  readonly name?: string
  /** Which entries of a collection */
  readonly where?: string
  readonly isSingle?: boolean
  readonly answer?: T
}

/** A page, or a part of one, by the names of its fields. A list has the description of its items. */
export type Fields = { readonly [name: string]: Fields | Field<unknown> | readonly [FieldOrFields] }
type FieldOrFields = Fields | Field<unknown>

/** What comes for such a description while the editors leave nothing empty; see `Entry`. */
export type Answer<Described> =
  Described extends Field<infer T>
    ? T
    : Described extends readonly (infer Item)[]
      ? Answer<Item>[]
      : { -readonly [Name in keyof Described]: Answer<Described[Name]> }

/** A field without parts, such as one of a few words: `field<'left' | 'right'>()` */
export const field = <T>(): Field<T> => ({ [selection]: '' })

export const text = field<string>()
export const number = field<number>()
export const flag = field<boolean>()
export const picture: Field<Picture> = { [selection]: '{ edges { node { url } } }' }

const isField = (described: object): described is Field<unknown> => selection in described

function select(described: Fields | Field<unknown> | readonly [FieldOrFields]): string {
  if (Array.isArray(described)) return select(described[0])
  if (isField(described)) return described[selection]
  const parts = Object.entries(described as Fields).map(([alias, it]) => {
    const name = isField(it) ? it.name : undefined
    return `${name ? `${alias}: ${name}` : alias} ${select(it)}`
  })
  return `{ ${parts.join('\n')} }`
}

/**
 * A collection or a field under another name than the CMS's. A collection may be narrowed down:
 * `from('all_shared_strings', { ... }, '{ key: $key }')`, where "$key" is one of the query's
 * `variables`. Never write a value that comes from elsewhere into it.
 */
export const from = <const Described extends FieldOrFields | readonly [FieldOrFields]>(
  name: string,
  described: Described,
  where?: string,
): Field<Answer<Described>> => ({ [selection]: select(described), name, where })

/** A single entry, whose uid is the query's variable `uid` */
export const entryOf = <const Described extends Fields>(
  type: string,
  described: Described,
): Field<Answer<Described>> => ({
  [selection]: select(described),
  name: type,
  isSingle: true,
})

/** The fields of what is referred to, where it can be of several types */
export const on = <const Described extends Fields>(
  type: string,
  described: Described,
): Field<Answer<Described>> => ({ [selection]: `{ ... on ${type} ${select(described)} }` })

/** The question for the collections of a page */
export function writeQuery(operation: string, collections: Fields, variables: readonly string[]) {
  const parts = Object.entries(collections).map(([alias, it]) => {
    const { name = alias, where, isSingle }: Partial<Field<unknown>> = isField(it) ? it : {}
    const filter = where ? `, where: ${where}` : isSingle ? ', uid: $uid' : ''
    const fields = isSingle ? select(it) : `{ items ${select(it)} }`
    return `${alias}: ${name}(locale: $locale, fallback_locale: true${filter}) ${fields}`
  })
  const declared = ['locale', ...variables].map(it => `$${it}: String!`).join(', ')
  return `query ${operation}(${declared}) { ${parts.join('\n')} }`
}
