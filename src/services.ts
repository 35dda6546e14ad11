/*
 * Gives screens one place to import shared services from, mostly by passing on what single files
 * export.
 */
import { getConfigs, getConfigsV2 } from './configuration/cmsConfiguration'
import { getConfig, getConfigState } from './configuration/configurationStore'
import { getApiConfig } from './configuration/getApiConfig'
import * as localization from './localization/localization'

// The services that every feature's screens share. Stores and clients import the single files.

export { privacyCenter } from './agreements/privacyCenter'
export { checkUpdateAvailable } from './configuration/checkUpdateAvailable'
export { useConfigurationStore } from './configuration/configurationStore'
export { loadMarketFlag, useMarketFlagsStore } from './configuration/marketFlags'
export { makePendingRequests } from './http/pendingRequests'
export { qjService } from './sponsor/qjService'
/**
 * Passed on as a whole module, so callers reach its functions through this name.
 */
export { localization }

/**
 * Joins functions from three files under one name.
 */
export const configuration = { getConfigs, getConfigsV2, getConfigState, getConfig, getApiConfig }
