import { create } from 'zustand'
import { useShallow } from 'zustand/react/shallow'
import { type CategoryType, Message, type MessageType } from './Message'

/** All messages of the cart and the checkout, oldest first; each screen shows those of its category. */
export const useMessageStore = create<{ messages: Message[] }>()(() => ({ messages: [] }))

export const setMessages = (messages: Message[]) => useMessageStore.setState({ messages })

export const addMessage = (text: string, type: MessageType, category: CategoryType, details = '') =>
  useMessageStore.setState(({ messages }) => ({
    messages: [...messages, new Message(text, details, type, category)],
  }))

/** Of the categories; without any, all of them. */
export const clearMessages = (categories: CategoryType[] = []) =>
  useMessageStore.setState(({ messages }) => ({
    messages: categories.length
      ? messages.filter(({ category }) => !categories.includes(category))
      : [],
  }))

/** Takes away what was added with these details, wherever it stands. */
export const takeBackMessage = (details: string) =>
  setMessages(useMessageStore.getState().messages.filter(it => it.details !== details))

/** Puts one message in place of all that its category had. */
export function showMessage(
  text: string,
  type: MessageType,
  category: CategoryType,
  details?: string,
) {
  clearMessages([category])
  addMessage(text, type, category, details)
}

export const useMessages = (): Message[] => useMessageStore(useShallow(s => s.messages))

export const useHasMessages = (category: CategoryType): boolean =>
  useMessageStore(s => s.messages.some(message => message.category === category))
