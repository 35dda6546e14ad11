/*
 * Shows one centred error text and a button that leads to the Home route. `handleOrderException`
 * opens it for a service status above 401 other than 503, after it has put a message under
 * FATAL_ERROR, which is shown here too. Both texts come from the strings store and fall back to
 * shared ones.
 */
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { FormButton } from '../form'
import { themes } from '../look/theme'
import { Messages } from '../services/messages/Messages'
import { clearMessages } from '../services/messages/messageStore'
import { useStringsStore } from '../services/strings/stringsStore'

/** Where an order ends that its service does not take, and gives no reason for */
export function FatalErrorScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { fatalErrorMessage, fatalErrorHomeLinkTxt } = useStringsStore(s => s.error)
  // The two fallbacks are read on every render, needed or not, because a hook may not stand behind
  // a condition. They are taken with `||`, so an empty string counts as missing too.
  const general = useSharedText('genericErrorMessage', 'There was an error. Please try again')
  const close = useSharedText('close', 'Close')
  function onNavigateTo() {
    // Messages live in a store and would outlast this screen, so they are cleared before it is
    // left.
    clearMessages(['CART', 'FATAL_ERROR'])
    navigation.navigate('Home')
  }
  return (
    <SafeArea
      edges={['left', 'right', 'bottom']}
      style={styles.screen}
      {...accessibility('fatal-error')}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.text} {...accessibility('fatal-error-text')}>
          {fatalErrorMessage || general}
        </Text>
        <FormButton
          label={fatalErrorHomeLinkTxt || close}
          onPress={onNavigateTo}
          testId="fatal-error-home"
        />
      </ScrollView>
      <Messages category="FATAL_ERROR" />
    </SafeArea>
  )
}

/**
 * `flexGrow` centres a short text but lets a long one scroll, which a fixed height would cut off.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: themes.colors.white },
  // The message lies over the top.
  content: { flexGrow: 1, justifyContent: 'center', paddingVertical: 96, gap: 24 },
  text: {
    marginHorizontal: 20,
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.lg,
    lineHeight: 24,
    textAlign: 'center',
    color: themes.colors.eerieBlack,
  },
})
