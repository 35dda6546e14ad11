/*
 * Shows the short text of the terms and, if there is an address for them, the full page in a web
 * view. If that page fails, the web view renders Failure in its stead and hands it a function to
 * try again, which the button there calls.
 */
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { StyleSheet, View } from 'react-native'
import { FormButton } from '../form'
import { HtmlText } from '../look/HtmlText'
import { themes } from '../look/theme'
import { CheckoutWebView } from '../web/CheckoutWebView'
import { useSubscriptionTexts } from './subscriptionTexts'

/** What people agree to: in short, and in full on a page of its own that scrolls in a box */
export function Terms() {
  // The texts may come without this entry. The empty object then leaves both values undefined, and
  // the box is not drawn.
  const { zrmTncText, zrmTncUrl } = useSubscriptionTexts().termsncondition ?? {}
  return (
    <>
      <HtmlText html={zrmTncText} />
      {zrmTncUrl && (
        <View style={styles.box} {...accessibility('subscription-terms')}>
          <CheckoutWebView url={zrmTncUrl} renderFailure={again => <Failure again={again} />} />
        </View>
      )}
    </>
  )
}

/**
 * Holds no state of its own: how the page is loaded again is up to the web view.
 */
function Failure({ again }: { again: () => void }) {
  const refresh = useSharedText('refreshText', 'Refresh')
  return (
    <View style={styles.failure}>
      <AlertText style={styles.text}>
        {useSharedText('somethingWentWrong', 'Something went wrong')}
      </AlertText>
      <FormButton
        color="white"
        outline
        label={refresh}
        onPress={again}
        testId="subscription-terms-refresh"
      />
    </View>
  )
}

const { colors, fontSize } = themes

/**
 * The fixed height of the box bounds the page, which scrolls inside it and not with the form
 * around it.
 */
const styles = StyleSheet.create({
  box: { height: 300, borderWidth: 1, borderColor: colors.lightGrey },
  failure: { flex: 1, justifyContent: 'center', gap: 20, backgroundColor: colors.white },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    textAlign: 'center',
    color: colors.eerieBlack,
  },
})
