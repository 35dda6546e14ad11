/*
 * Looks up the sponsor's id once sharing is switched on in the configuration. An access token is
 * fetched first, then the id with it; without a token, or after any error, the answer is "", so a
 * caller never waits for good on a failed lookup.
 */
import { useConfigurationStore } from '@qv/services/configuration/configurationStore'
import { describeError } from '@qv/services/logging/describeError'
import { Logger } from '@qv/services/logging/Logger'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { qjService } from '@qv/services/sponsor/qjService'
import { useEffect, useState } from 'react'

/** The person's sponsor, where customers can share with one: undefined until known, "" for none. */
export function useSponsor(): string | undefined {
  const canShare = useConfigurationStore(s =>
    Boolean(s.configurations.PELTO_ENABLE_SHARE_RECOMMENDATION),
  )
  const [sponsorId, setSponsorId] = useState<string>()
  useEffect(() => {
    if (!canShare) return
    const find = async () => {
      const access = await useAuthStore.getState().getAccessToken()
      return access ? qjService.getSponsorID(access.token) : ''
    }
    find().then(setSponsorId, (error: unknown) => {
      const { message } = describeError(error)
      Logger.warn('Error occured when fetching sponsorID', { message })
      setSponsorId('')
    })
  }, [canShare])
  // Switched off, the answer is "" at once, even if an id was found earlier.
  return canShare ? sponsorId : ''
}
