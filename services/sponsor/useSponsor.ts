import { useConfigurationStore } from '../configuration/configurationStore'
import { useService } from '../http/useService'
import { describeError } from '../logging/describeError'
import { Logger } from '../logging/Logger'
import { useAuthStore } from '../signIn/authStore'
import { qjService } from './qjService'

async function findSponsor() {
  try {
    const access = await useAuthStore.getState().getAccessToken()
    return access ? await qjService.getSponsorID(access.token) : ''
  } catch (error) {
    const { message } = describeError(error)
    Logger.warn('Error occured when fetching sponsorID', { message })
    throw error
  }
}

/** The person's sponsor, where customers can share with one: undefined until known, "" for none. */
export function useSponsor() {
  const canShare = useConfigurationStore(s =>
    Boolean(s.configurations.PELTO_ENABLE_SHARE_RECOMMENDATION),
  )
  const answer = useService('sponsor', canShare ? findSponsor : undefined, { isLogged: true })
  return {
    id: canShare && answer.status !== 'failed' ? answer.page : '',
    refresh() {
      // "" may also mean that the service has not said.
      if (answer.status !== 'loading' && !answer.page) answer.refresh()
    },
  }
}
