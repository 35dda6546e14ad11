/*
 * Asks the content service for the downtime entries and narrows them down to one reference by
 * environment and app name, then to one of its markets by the country of the current localization.
 * Each window found gets its remaining hours from hoursUntil. The result goes into the downtime
 * store and back to the caller. When the request or the reading of it throws, the store is not
 * touched and the caller gets undefined.
 */
import { type ApolloClient, gql } from '@apollo/client'
import { documentQuery, type Entry } from '../content/contentQuery'
import { loadContent } from '../content/loadContent'
import { Utils } from '../globalVariables/Utils'
import { getLocalization, LocalizationFormat } from '../localization/localization'
import { describeError } from '../logging/describeError'
import { type DowntimeConfigState, useDowntimeConfigStore } from './downtimeStore'
import { hoursUntil } from './hoursUntil'

export const MAINTENANCE_DOWNTIME_CONFIG = gql`
  query fetchDownTimeConfig {
    result: all_downtime_config {
      items {
        downtime_config_referencesConnection {
          edges {
            node {
              ... on DowntimeConfigReference {
                app_name
                environment
                downtime_active
                next_downtime_date
                market_downtime_config {
                  downtime_active
                  market_code
                  next_downtime_date
                }
              }
            }
          }
        }
      }
    }
  }
`

type Downtime = { downtime_active: boolean; next_downtime_date: string }
type Reference = Downtime & {
  app_name: string
  environment: string
  market_downtime_config: (Downtime & { market_code: string })[]
}
type DowntimeConfig = { downtime_config_referencesConnection: { edges: { node: Reference }[] } }

/** Asked again on every return to the foreground, where a remembered answer would be useless. */
const downtimeQuery = documentQuery<{ result: DowntimeConfig }>(MAINTENANCE_DOWNTIME_CONFIG, {
  policy: 'network',
  missing: 'is empty',
})

/**
 * An absent date becomes the empty text, for which hoursUntil gives 0, just as for a date that has
 * passed. So 0 hours alone does not say that a downtime is planned; next_downtime_date has to be
 * looked at too.
 */
const windowOf = ({ downtime_active = false, next_downtime_date = '' }: Entry<Downtime>) => ({
  downtime_active,
  next_downtime_date,
  hours_to_next_downtime: hoursUntil(next_downtime_date),
})

/** Reads whether the app is in maintenance. Never fails: without an answer the state stays. */
export async function getDowntimeConfig(
  client: ApolloClient,
): Promise<DowntimeConfigState | undefined> {
  try {
    const { result } = (await loadContent(downtimeQuery, {}, client)).first
    // The first edge that matches wins. Utils.getEnvName gives 'prod', so references for other
    // environments are passed over.
    const reference = result.downtime_config_referencesConnection?.edges?.find(
      ({ node }) => node?.environment === Utils.getEnvName() && node.app_name === 'Pelto',
    )?.node
    const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
    const market = reference?.market_downtime_config?.find(entry => entry.market_code === country)
    // Without a matching reference this is undefined, and that is what the store is given. A
    // market without an entry leaves the marketDowntime key out altogether.
    const state = reference && {
      globalDowntime: windowOf(reference),
      ...(market && { marketDowntime: windowOf(market) }),
    }
    useDowntimeConfigStore.getState().setDowntimeConfig(state)
    return state
  } catch (error) {
    console.error('Error when getting or parsing downtime configuration: ', describeError(error))
    return undefined
  }
}

export default getDowntimeConfig
