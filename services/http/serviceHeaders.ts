import { needConfig } from '../configuration/configurationStore'

const json = { Accept: 'application/json', 'Content-Type': 'application/json' }

const cloud = () => ({ ...json, client_id: needConfig('CUSTOMER_API_CLIENT_ID') })

/** What each family of services wants to know of the app. The person's token comes beside it. */
export const serviceHeaders = {
  /** Services that ask for nothing more, such as the commerce platform */
  json: () => json,
  /** Services behind the cloud gateway, which know the app by its client id */
  cloud,
  /** The customers' accounts, which want the app's secret too */
  customers: () => ({
    ...cloud(),
    client_secret: needConfig('CUSTOMER_API_CLIENT_SECRET'),
    client: 'aem',
  }),
  /** Services of the web site, each of which knows the app by another name */
  webSite: (client: 'staticAuth' | 'pelto' | 'qjm') => ({ ...json, client }),
}
