import { accessibility } from '@pelto/services/accessibility'
import { getConfig } from '@pelto/services/configuration/configurationStore'
import { useContent } from '@pelto/services/content/useContent'
import { setUserDD } from '@pelto/services/logging/identity'
import { Logger } from '@pelto/services/logging/Logger'
import { type AuthUser, useAuthStore } from '@pelto/services/signIn/authStore'
import { openWebPage } from '@pelto/services/webPages/openWebPage'
import { colors, fontFamily, useOverlayStore } from '@qv/mobile-ui'
import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { AccountHeader } from '../AccountHeader'
import type { AccountRoutes } from '../AccountNavigation'
import { type AccountPageOption, FETCH_ALL_ACCOUNT_PAGE } from './accountPage'
import { OptionList } from './OptionList'
import { signOut } from './signOut'
import { UserCard } from './UserCard'
import { useClearConsultations } from './useClearConsultations'
import { VersionLines } from './VersionLines'

type Props = NativeStackScreenProps<AccountRoutes, 'AccountMain'>

const screen = 'Account'

/** Who is signed in, the ways to all that belongs to an account, and the way out. */
export function AccountMain({ navigation }: Props) {
  const user = useAuthStore(s => s.user)
  const content = useContent(FETCH_ALL_ACCOUNT_PAGE, screen)
  const { signingOut, logout } = useSignOut(navigation)
  useVisitRecord(user)
  // Before the busy indicator of this screen is put up.
  useLayoutEffect(() => useOverlayStore.getState().clearOverlays(), [])

  if (content.status === 'failed') {
    return <PageError label="account-error-container" {...content} />
  }

  const page = content.status === 'ready' ? content.page : undefined
  return (
    <SafeAreaView
      edges={['top', 'bottom']}
      style={styles.page}
      {...accessibility('account-container')}
    >
      <AccountHeader title={page?.title} />
      {(signingOut || content.status === 'loading' || content.reloading) && (
        <PageBusy label="account-activity-indicator" />
      )}
      {page && !signingOut && (
        <View style={styles.body} {...accessibility('account-info-options')}>
          {!user && (
            <PageSignInPrompt
              label="account"
              message={page.sign_in_message}
              signUpLabel={page.sign_up_label}
              signInLabel={page.sign_in_label}
            />
          )}
          <ScrollView style={styles.body} {...accessibility('account-scroll-view')}>
            {user && (
              <UserCard
                user={user}
                picture={page.account_default_imageConnection}
                idLabel={page.account_id_label}
              />
            )}
            <OptionList
              options={page.option_list ?? []}
              isSignedIn={Boolean(user)}
              onPress={option => openOption(navigation, option)}
            />
            {user && (
              <Pressable
                accessibilityRole="button"
                style={({ pressed }) => [styles.signOut, pressed && styles.pressed]}
                onPress={() => logout(page.sign_out_reference || 'SplashScreen')}
                {...accessibility('sign-out-btn')}
              >
                <Text style={styles.signOutLabel} {...accessibility('sign-out-txt')}>
                  {page.sign_out_label}
                </Text>
              </Pressable>
            )}
          </ScrollView>
          <VersionLines label={page.app_label} poweredBy={page.app_powered_by} />
        </View>
      )}
    </SafeAreaView>
  )
}

function openOption(navigation: Props['navigation'], option: AccountPageOption) {
  const { navigation_reference: reference, option_label, is_external_link } = option
  if (!is_external_link) {
    // Any route of the account or of the app; the content names it.
    navigation.navigate(reference as 'AccountSettings', { screenTitle: option_label })
    return
  }
  const address = reference.startsWith('http')
    ? reference
    : `${getConfig('ORVANTA_URL')}/${reference}`
  openWebPage(address)
}

function useSignOut(navigation: Props['navigation']) {
  const [signingOut, setSigningOut] = useState(false)
  const clearConsultations = useClearConsultations()
  const shown = useRef(false)
  useEffect(() => {
    shown.current = true
    return () => {
      shown.current = false
    }
  }, [])

  async function logout(nextRoute: string) {
    setSigningOut(true)
    await signOut({
      clearConsultations,
      leave() {
        // Whoever has gone elsewhere meanwhile stays there.
        if (!shown.current) return
        navigation.getParent()?.reset({ index: 0, routes: [{ name: nextRoute }] })
      },
    })
    setSigningOut(false)
  }
  return { signingOut, logout }
}

/** Tells the outside services who is looking at their account. */
function useVisitRecord(user: AuthUser | undefined) {
  useEffect(() => {
    const { sapId, beType, personId } = user?.user_profile ?? {}
    Logger.event('Account_User_Id', screen, { account_id: user ? sapId : 'anonymous' })
    if (!user) {
      Logger.info('AccountMain:: user is undefined')
      return
    }
    const workflow = 'accountMain-screen-visited'
    Logger.event('Account_User_Id', screen, { account_id: sapId }, workflow)
    void setUserDD({ id: user.sapid, email: user.email, type: beType ?? undefined, personId })
  }, [user])
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1 },
  signOut: {
    minHeight: 50,
    justifyContent: 'center',
    marginVertical: 24,
    marginHorizontal: 20,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: colors.primaryBlack,
  },
  pressed: { opacity: 0.6 },
  signOutLabel: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 20,
    letterSpacing: 0.5,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors.primaryBlack,
  },
})
