/*
 * Connects the update dialog to its CMS texts, the store and the caller's way to postpone.
 */
import { Logger } from '@pelto/logging/Logger'
import { usePageContent } from '@pelto/pageContent/usePageContent'
import { openAddress } from '@qv/platform/openAddress'
import { UpdateAvailableModal } from './UpdateAvailableModal'
import { FETCH_ALL_PELTO_UPDATE } from './updateContent'
import type { VersionResult } from './updateValidation'

type Props = { version: VersionResult; onLater: () => void }

/** Stays while the person is in the store: the app may come back without the update. */
export function UpdatePrompt({ version, onLater }: Props) {
  const content = usePageContent(FETCH_ALL_PELTO_UPDATE, 'Splash')
  // Neither success nor failure calls onLater, so this step never dismisses the prompt. A failure
  // is only logged, and the person can press again.
  const openStore = async () => {
    // Without a store address the press ends here, with nothing logged.
    if (!version.peltoAppStoreUrl) return
    try {
      await openAddress(version.peltoAppStoreUrl)
    } catch (error) {
      Logger.error('Failed to open the store', 'Splash', error)
    }
  }
  return (
    <UpdateAvailableModal
      content={content}
      isMandatoryToUpdate={version.isMandatoryToUpdate}
      positiveCallback={openStore}
      negativeCallback={onLater}
    />
  )
}
