import type { ApolloClient } from '@apollo/client'
import { firstPage } from '@qv/services/navigation/firstPage'

/** Loads the stores and clients behind the first page, since the app's start loads this file. */
async function start() {
  await firstPage
  return import('./start')
}

/** Starts the device area for the signed-in person and a content locale. */
export const init = async (content: ApolloClient, language: string): Promise<void> =>
  (await start()).init(content, language)

/** Another person has signed in: the former one's treatments, routines, goal and scores go. */
export const reset = async (language: string): Promise<void> => (await start()).reset(language)

/** For whoever comes back to the app: their treatments and routines as they are by now. */
export const readAgain = async (language: string): Promise<void> =>
  (await start()).readAgain(language)
