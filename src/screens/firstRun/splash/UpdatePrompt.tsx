import { useContent } from '@qv/services/content/useContent'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { UpdateAvailableModal } from './UpdateAvailableModal'
import { FETCH_ALL_PELTO_UPDATE } from './updateContent'
import type { VersionResult } from './updateValidation'

type Props = { version: VersionResult; onLater: () => void }

/** Stays while the person is in the store: the app may come back without the update. */
export function UpdatePrompt({ version, onLater }: Props) {
  const content = useContent(FETCH_ALL_PELTO_UPDATE, 'Splash')
  return (
    <UpdateAvailableModal
      content={content}
      isMandatoryToUpdate={version.isMandatoryToUpdate}
      positiveCallback={() => {
        if (version.peltoAppStoreUrl) openWebPage(version.peltoAppStoreUrl)
      }}
      negativeCallback={onLater}
    />
  )
}
