import { addingTexts } from '@qv/services/cart/addingTexts'
import { getCommonStrings } from '@qv/services/cms/commonStrings'
import { ServiceError } from '@qv/services/http/ServiceError'
import type { CategoryType, Message } from '../messages/Message'
import {
  addMessage,
  setMessages,
  showMessage,
  takeBackMessage,
  useMessageStore,
} from '../messages/messageStore'
import type { CartAnswer, CartStep } from './cartClient'

/** A change went out, and nobody can tell yet whether it was made. */
export class ChangeNotKnown extends Error {}

export const getMessages = () => useMessageStore.getState().messages

const generalFailure = () =>
  getCommonStrings().genericErrorMessage || 'Failed to update persisted cart'

/**
 * What the service has to say about a change, in place of what the person had read when they made
 * it. What has come since, such as why the change before was refused, is still to be read.
 */
export function showServiceMessages(
  { messages }: CartAnswer,
  category: CategoryType,
  read: readonly Message[],
) {
  if (!Array.isArray(messages)) return
  setMessages(getMessages().filter(it => it.category !== category || !read.includes(it)))
  for (const { type, message } of messages) {
    if (type === 'ERROR') addMessage(message || generalFailure(), type, category)
    else if (message) addMessage(message, 'INFO', category)
  }
}

/** A refused change comes with its reason, in the person's language. */
type Refusal = { messages?: { message?: string }[] }

export function showFailure(error: unknown, steps: CartStep[], category: CategoryType) {
  const { messages } = ((error instanceof ServiceError && error.answer) || {}) as Refusal
  const reason = Array.isArray(messages) && messages[0]?.message
  const isAdding = steps.length > 0 && steps.every(it => it.action === 'add' && it.quantity > 0)
  const general = isAdding ? addingTexts.errorAddingCart : generalFailure()
  showMessage(reason || general, 'ERROR', category)
}

export const showNotKnown = (category: CategoryType) =>
  showMessage(addingTexts.addingNotKnown, 'ERROR', category)

export const showAddedAlready = (category: CategoryType) =>
  showMessage(addingTexts.addedAlready, 'INFO', category)

const leftBehind = "A visitor's products did not reach the account"

/** Stands in the cart and in the order's summary, until the products have come after all. */
export function showLeftBehind(isLeftBehind: boolean) {
  if (!isLeftBehind) return takeBackMessage(leftBehind)
  for (const category of ['CART', 'CHECKOUT'] as const)
    if (!getMessages().some(it => it.details === leftBehind && it.category === category))
      addMessage(addingTexts.leftBehind, 'INFO', category, leftBehind)
}
