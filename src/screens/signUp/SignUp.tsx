/*
 * Shows the market's sign-up page in a web view, with a button below it that leads back. The
 * address is worked out once from the stores and handed to the web view. What the page says goes
 * to `useSignUp`, which signs the member in and navigates; its `status` comes back and decides
 * whether a busy sign or a failure message is shown. Both appear beside the web view, not in its
 * place, so the page stays mounted during a sign-in.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { colors, Loader, textStyles } from '@qv/mobile-ui'
import { FailureMessage } from '@qv/mobile-ui/page/FailureMessage'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { WebPageBody } from '@qv/mobile-ui/page/WebPageBody'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { accessibility } from '@qv/services/accessibility'
import { commonStringsState } from '@qv/services/cms/commonStrings'
import { getConfigurations } from '@qv/services/configuration/configurationStore'
import { getSponsorId } from '@qv/services/globalVariables/globalStore'
import { getLocalization, LocalizationFormat } from '@qv/services/localization/localization'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useCallback, useState } from 'react'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { useSnapshot } from 'valtio'
import { signUpAddress } from './signUpPages'
import { useSignUp } from './useSignUp'

/**
 * Reads the stores at the moment of the call and subscribes to none of them. For the country DE,
 * the language de and no sponsor, on the maker's site, the address ends in
 * `/static/signup/de_DE/CUSTOMER/sponsor-search/#.html?origin=KBT`.
 */
const currentAddress = () =>
  signUpAddress(
    {
      country: getLocalization(LocalizationFormat.JUST_COUNTRY),
      language: getLocalization(LocalizationFormat.JUST_LANGUAGE),
      sponsorId: getSponsorId(),
    },
    getConfigurations(),
  )

/** Where somebody goes who has signed up, and who goes back. */
export type SignUpParams = { afterSignUpNav?: string; afterSignUpParam?: object; goBack?: string }

/** The maker's sign-up pages, which sign the new member in. */
export function SignUp(props: NativeStackScreenProps<RootRoutes, 'SignUp'>) {
  // The function itself is passed, so it runs on the first render only. If the language, sponsor
  // or configuration changes later, the address stays, as a new one would load another page over a
  // half-filled form.
  const [address] = useState(currentAddress)
  const { status, onMessage, onGoBack } = useSignUp(props)
  // The snapshot renders the screen again when the strings change; while `goBack` is empty, the
  // button reads "Go Back".
  const { commonStrings } = useSnapshot(commonStringsState)
  // The callback has to stay the same between renders. A new one each time would make the focus
  // effect run again, and the log would gain a line with every change of `status`.
  useFocusEffect(useCallback(() => Logger.info('User navigated to the SignUp page.'), []))

  // A page that does not load is only logged here and leaves `status` as it is. The failure
  // message stands for a page's message that could not be carried out, such as a failed sign-in.
  return (
    <SafeArea style={styles.screen} {...accessibility('sign-up-container')}>
      <WebPageBody
        address={address}
        // By this the page knows that it runs inside the app.
        scriptAfterLoad="window.isPeltoApp = true"
        onFailure={reason =>
          Logger.error('The sign-up page did not load', 'SignUp', new Error(reason))
        }
        onMessage={onMessage}
        takesBackKey
        renderLoading={() => (
          <View style={styles.loading}>
            <Loader color={colors.accentB700} customStyles={styles.loader} />
          </View>
        )}
        {...accessibility('sign-up-web-view')}
      />
      {status === 'signingIn' && <PageBusy label="sign-up-activity-indicator" />}
      {status === 'failed' && <FailureMessage />}
      <View style={styles.footer} {...accessibility('sign-up-go-back-btn-container')}>
        <TouchableOpacity
          accessibilityRole="button"
          onPress={onGoBack}
          style={styles.button}
          {...accessibility('sign-up-go-back-btn')}
        >
          <Text style={styles.label} {...accessibility('sign-up-go-back-btn-text')}>
            {commonStrings.goBack || 'Go Back'}
          </Text>
        </TouchableOpacity>
      </View>
    </SafeArea>
  )
}

/**
 * The loading view fills its container and has a background of its own, so the page does not show
 * through until it is ready. The button has a least height, not a fixed one, and can grow with
 * larger text.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  loader: { left: 0 },
  footer: { paddingVertical: 8, paddingHorizontal: 24 },
  button: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.primaryBlack,
  },
  label: { ...textStyles.button, color: colors.primaryBlack },
})
