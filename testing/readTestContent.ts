import { HttpLink } from '@apollo/client'
import { settings } from '@qv/sandbox/settings.ts'
import { cmsClient } from '@qv/services/cms/cmsClient'

/** For tests: the CMS client reads from a sandbox, and has read nothing yet. */
export async function readTestContent(origin: string) {
  cmsClient.setLink(
    new HttpLink({
      uri: `${origin}/cms/stacks/${settings.cmsStackKey}?environment=public-prod`,
      headers: { access_token: settings.cmsDeliveryToken },
    }),
  )
  await cmsClient.clearStore()
}
