import { settings } from '@qv/services/settings'

/** Where the pricing finds its services. The first four describe the CMS of the same environment. */
export type PricingEnvironment = {
  apiKey: string
  url: string
  accessToken: string
  env: string
  clientId: string
  graphqlUrl: string
  activeEventUrl: string
}

const cmsEnvironments = { dev: 'public-dev', test: 'public-test', prod: 'public-prod' }
type EnvironmentName = keyof typeof cmsEnvironments

export const isEnvironmentName = (name: unknown): name is EnvironmentName =>
  typeof name === 'string' && Object.hasOwn(cmsEnvironments, name)

/** An empty record for a name that is none; what is asked for with it fails. */
export function getConfig(name?: string): Partial<PricingEnvironment> {
  if (!isEnvironmentName(name)) return {}
  return {
    apiKey: settings.cmsStackKey,
    clientId: settings.configurationClientId,
    url: `${settings.cmsHost}/stacks/${settings.cmsStackKey}`,
    accessToken: settings.cmsDeliveryTokens[name],
    env: cmsEnvironments[name],
    graphqlUrl: `${settings.productGateways[name]}/product/graphql`,
    activeEventUrl: `${settings.gateways[name]}/sales-event/v1`,
  }
}

let lastSelected: Partial<PricingEnvironment> | undefined

/**
 * Each call keeps the environment that it selects, so that calls for different ones do not meet.
 * Only who names none gets the one selected last.
 */
export function selectEnvironment(name?: string): Partial<PricingEnvironment> {
  lastSelected = getConfig(name)
  return lastSelected
}

export const currentEnvironment = () => lastSelected ?? selectEnvironment('test')
