import { needConfig } from '../configuration/configurationStore'
import { addressesAt, get, skinEndpoints } from './endpoints'

const endpoints = { ...skinEndpoints, getUserProfile: get('/zephlinme/v1/profile/{sapId}') }

export type ApiName = keyof typeof endpoints

/** By the present configuration. It throws while that lacks the origin. */
export const getServiceConfig = () => addressesAt(needConfig('ORVANTA_CLOUD_URL'), endpoints)
