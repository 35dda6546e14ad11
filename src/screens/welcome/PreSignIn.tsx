import { gql } from '@apollo/client'
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { accessibility } from '@pelto/services/accessibility'
import { useMarketFlagsStore } from '@pelto/services/configuration/marketFlags'
import { contentQuery } from '@pelto/services/content/contentQuery'
import { type Picture, pictureSource } from '@pelto/services/content/picture'
import { useContent } from '@pelto/services/content/useContent'
import { Logger } from '@pelto/services/logging/Logger'
import { colors, fontFamily, PeltoLogo, PeltoLogoName } from '@qv/mobile-ui'
import { FailureMessage } from '@qv/mobile-ui/page/FailureMessage'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { useCallback } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { useWelcome } from './useWelcome'

type PreSignInPage = {
  title: string
  greeting: string
  hero_imageConnection: Picture
  statement: string
  sign_up: string
  sign_in: string
  skip_sign_in: string
}

export const FETCH_ALL_PRE_SIGN_IN = contentQuery<{ result: PreSignInPage }>(gql`
  query fetchAllPreSignIn($locale: String!) {
    result: all_pre_sign_in_page(locale: $locale, fallback_locale: true) {
      items {
        title
        greeting
        hero_imageConnection { edges { node { url } } }
        statement
        sign_up
        sign_in
        skip_sign_in
      }
    }
  }
`)

/** Room left and right of the buttons together. */
const buttonMargins = 100

/** Here the logo leaves some of its room to the picture. */
const shortWindow = 700
const smallLogo = { width: 152, height: 56 }

type Props = NativeStackScreenProps<RootRoutes, 'PreSignIn'>

/** The page that welcomes a visitor: sign up, sign in, or look around first. */
export function PreSignIn({ navigation }: Props) {
  const content = useContent(FETCH_ALL_PRE_SIGN_IN, 'PreSignIn')
  const { busy, failed, signIn, signUp, skip } = useWelcome(navigation)
  const hideSignUp = useMarketFlagsStore(s => s.flags.hideSignUpFeatureByMarket)
  const window = useWindowDimensions()
  const width = window.width - buttonMargins
  useFocusEffect(useCallback(() => Logger.info('User navigated to the PreSignIn page.'), []))

  if (content.status === 'loading') return <PageBusy label="pre-sign-in-activity-indicator" />
  if (content.status === 'failed') return <PageError label="pre-sign-in-error" {...content} />

  const { greeting, hero_imageConnection, statement, sign_up, sign_in, skip_sign_in } = content.page
  const hero = pictureSource(hero_imageConnection)
  return (
    <SafeAreaView edges={['bottom']} style={styles.page}>
      <View style={styles.page} {...accessibility('pre-sign-in-container')}>
        {(busy || content.reloading) && <PageBusy label="pre-sign-in-activity-indicator" />}
        {hero && (
          <Image
            source={hero}
            contentFit="cover"
            style={styles.hero}
            {...accessibility('pre-sign-in-image')}
          />
        )}
        <ScrollView style={styles.scroller} alwaysBounceVertical={false}>
          <View style={styles.logo} {...accessibility('pre-sign-in-logo-container')}>
            <View accessibilityLabel="logo">
              <PeltoLogo
                name={PeltoLogoName.PELTO_LOGO_POWERED}
                {...(window.height < shortWindow && smallLogo)}
              />
            </View>
          </View>
          <View {...accessibility('pre-sign-in-message')}>
            <Text
              accessibilityRole="header"
              style={styles.greeting}
              {...accessibility('pre-sign-in-message-text')}
            >
              {greeting}
            </Text>
            <Text style={styles.statement} {...accessibility('pre-sign-in-subtitle-text')}>
              {statement}
            </Text>
          </View>
          <View style={styles.buttons} {...accessibility('pre-sign-in-buttons-container')}>
            {failed && <FailureMessage />}
            {!hideSignUp && (
              <Pressable
                accessibilityRole="button"
                onPress={signUp}
                {...accessibility('pre-sign-up-btn')}
              >
                <View
                  style={[styles.button, styles.signUp, { width }]}
                  {...accessibility('pre-sign-up-nav-btn')}
                >
                  <Text
                    style={[styles.label, styles.signUpLabel]}
                    {...accessibility('pre-sign-up-btn-text')}
                  >
                    {sign_up}
                  </Text>
                </View>
              </Pressable>
            )}
            <Pressable
              accessibilityRole="button"
              style={[styles.button, styles.signIn, { width }]}
              onPress={signIn}
              {...accessibility('pre-sign-in-btn')}
            >
              <Text style={styles.label} {...accessibility('pre-sign-in-btn-text')}>
                {sign_in}
              </Text>
            </Pressable>
            <Pressable
              accessibilityRole="button"
              onPress={skip}
              {...accessibility('pre-sign-in-skip-btn')}
            >
              <Text style={styles.skip}>{skip_sign_in}</Text>
            </Pressable>
          </View>
        </ScrollView>
      </View>
    </SafeAreaView>
  )
}

const regular = { fontFamily: fontFamily.regular, fontWeight: '400', textAlign: 'center' } as const

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
  // Takes what the texts leave, and keeps a strip of a small phone for itself.
  hero: { flexGrow: 1, flexShrink: 0, flexBasis: 96 },
  scroller: { flexGrow: 0, flexShrink: 1, backgroundColor: colors.white },
  logo: { alignItems: 'center', marginTop: 30, marginBottom: 18 },
  greeting: {
    ...regular,
    paddingHorizontal: 24,
    fontSize: 26,
    lineHeight: 32,
    color: colors.primaryBlack,
  },
  statement: {
    ...regular,
    marginTop: 5,
    marginBottom: 20,
    marginHorizontal: 40,
    fontSize: 14,
    lineHeight: 20,
    color: colors.primaryBlack,
  },
  buttons: { width: '100%', alignItems: 'center' },
  button: { marginVertical: 6, paddingVertical: 15, paddingHorizontal: 12 },
  signUp: { backgroundColor: colors.primaryBlack },
  signIn: { borderWidth: 1, borderColor: colors.black },
  label: {
    fontFamily: fontFamily.bold,
    fontWeight: '700',
    fontSize: 14,
    lineHeight: 16,
    letterSpacing: 0.05,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors.black,
  },
  signUpLabel: { color: colors.white },
  skip: {
    ...regular,
    marginVertical: 10,
    fontSize: 14,
    lineHeight: 20,
    textDecorationLine: 'underline',
    color: colors.primaryBlack,
  },
})
