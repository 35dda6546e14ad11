import type { LogService } from '@qv/platform/deviceEngine/contract'
import { httpClient } from '@qv/services/http/httpClient'
import { settings } from '@qv/services/settings'
import { isAxiosError } from 'axios'

/** Takes what devices have stored of their use to the maker's service. */
export const sendDeviceLogs: LogService = async (logs, token) => {
  try {
    const headers = { authorization: `Bearer ${token}` }
    await httpClient.post(settings.deviceLogsUrl, logs, { headers })
    return 'taken'
  } catch (error) {
    if (isAxiosError(error) && error.response?.status === 401) return 'token refused'
    throw error
  }
}
