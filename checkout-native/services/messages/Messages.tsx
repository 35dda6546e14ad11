/*
 * Shows the messages of one category from the shared store and lets people close them. The store's
 * list is narrowed to the category, put in order with errors first, and drawn as one row each.
 * Closing a row writes a shorter list back to the store, which renders the rest again.
 */
import { accessibility } from '@qv/mobile-ui/accessibility'
import { useAnnounced } from '@qv/mobile-ui/base/useAnnounced'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { radius, textStyles } from '@qv/mobile-ui/tokens/typography'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { CategoryType, Message, MessageType } from './Message'
import { setMessages, useMessageStore, useMessages } from './messageStore'

type Props = {
  category: CategoryType
  /** Among the other parts of a page, which make room for them */
  isInPlace?: boolean
}

/**
 * Goes by number, as two messages can have the same text. The list is read at the press, not at
 * the render, so messages added in between are kept.
 */
const close = (ord: string) =>
  setMessages(useMessageStore.getState().messages.filter(message => message.ord !== ord))

/** The messages of a category, over the top of its screen: errors first. */
export function Messages({ category, isInPlace }: Props) {
  const messages = useMessages().filter(message => message.category === category)
  return <MessageList messages={messages} close={close} isInPlace={isInPlace} />
}

type Shown = Pick<Message, 'ord' | 'text' | 'messageType'>
type ListProps = Pick<Props, 'isInPlace'> & { messages: Shown[]; close: (ord: string) => void }

/**
 * Within a type the order of the list stays: info A, error B, error C become B, C, A. The number
 * as key ties each row to its message when one above it goes.
 */
export function MessageList({ messages, close, isInPlace = false }: ListProps) {
  const ofType = (type: MessageType) => messages.filter(({ messageType }) => messageType === type)
  // Without this an empty banner would still take up its padding.
  if (messages.length === 0) return null
  return (
    <View
      style={[styles.banner, !isInPlace && styles.floating]}
      {...accessibility('checkout-messages')}
    >
      {[...ofType('ERROR'), ...ofType('INFO')].map(message => (
        <Row key={message.ord} {...message} close={() => close(message.ord)} />
      ))}
    </View>
  )
}

/**
 * A component of its own because hooks cannot run in a loop whose length changes; so each message
 * has its own announcement.
 */
function Row({ text, messageType, close }: Shown & { close: () => void }) {
  const isError = messageType === 'ERROR'
  const closeName = useSharedText('close', 'Close')
  useAnnounced(text)
  return (
    <View role="alert" style={[styles.row, isError && styles.error]}>
      <Text style={styles.text} {...accessibility('checkout-message-text')}>
        {text}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={closeName}
        hitSlop={13}
        onPress={close}
        style={styles.close}
        {...accessibility('checkout-message-close')}
      >
        <Text style={isError ? styles.text : styles.infoCross}>X</Text>
      </Pressable>
    </View>
  )
}

const dark = { color: colors.primaryBlack }

/**
 * Where styles are combined, the later one wins: the background of `error` replaces that of `row`,
 * which info messages keep.
 */
const styles = StyleSheet.create({
  banner: { padding: 8, gap: 8 },
  floating: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    zIndex: 1000,
    // The page under it can be pressed beside the messages.
    pointerEvents: 'box-none',
  },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'flex-start',
    padding: 12,
    borderRadius: radius.m,
    backgroundColor: colors.warning200,
  },
  error: { backgroundColor: colors.error200 },
  text: { ...textStyles.bodyMedium, ...dark, flexShrink: 1, maxWidth: '92%' },
  close: { paddingHorizontal: 4 },
  infoCross: { ...dark, fontSize: 16, fontWeight: '700' },
})
