import { GraphQLError } from 'graphql'
import { type Language, languageFor } from '../world/catalogue/words.ts'
import type { World } from '../world/world.ts'
import { verifyAccessToken } from './identityTokens.ts'

/** For whom a product is written down */
export type View = {
  world: World
  origin: string
  country: string
  language: Language
  quantity: number
  /** The only product of the answer, whose prices are to be asked for one by one */
  alone?: boolean
  /** The SKU, id or global id that it was asked for by */
  wanted?: string
}

/** Where and in which language somebody shops; the default is that of the services. */
export function expectPlace(given: { market?: string | null; language?: string | null }) {
  const country = given.market ?? 'US'
  const language = given.language ?? 'en'
  if (!/^[A-Z]{2}$/.test(country))
    throw new GraphQLError(`"${country}" is not a country code in upper case`)
  if (!/^[a-z]{2}(-[a-z]+)?$/.test(language))
    throw new GraphQLError(`"${language}" is not a language code in lower case`)
  return { country, language: languageFor(language) }
}

export function expectCustomer(world: World, token: string) {
  if (!verifyAccessToken(world, token))
    throw new GraphQLError('The access token is not accepted', {
      extensions: { code: 'UNAUTHENTICATED' },
    })
}
