import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
import type { CategoryType } from '../../services/messages/Message'
import { showMessage } from '../../services/messages/messageStore'
import { messageTexts } from '../../services/messages/messageTexts'
import { useStringsStore } from '../../services/strings/stringsStore'
import { AddressRemoved, letGoOfAddress } from './addressRemoved'

/**
 * Call it before a save begins. What it gives back shows why the save has failed, unless somebody else
 * has signed in by then.
 */
export function addressFailure(category: CategoryType, otherwise: string) {
  const { isCurrent } = currentSession()
  return (error: unknown) => {
    if (!isCurrent()) return
    if (error instanceof AddressRemoved) {
      letGoOfAddress()
      return showMessage(messageTexts.addressRemovedElsewhere, 'ERROR', category)
    }
    Logger.error('Failed to save address', 'ShippingAddress', error)
    const { serverErrorTitle, serverErrorMessage } = useStringsStore.getState().paymentComponent
    const said = [serverErrorTitle, serverErrorMessage].filter(Boolean).join(' ')
    showMessage(said || otherwise, 'ERROR', category)
  }
}
