/*
 * Draws the welcome page from two sources: the content, which PageBody receives and hands on to
 * the render function as a page, and useWelcome, which holds the state and the three ways on. The
 * page itself decides nothing about sessions; it passes its navigation to the hook and ties the
 * returned handlers to the buttons. Gaps in the content are filled with default texts, which in
 * turn prefer the shared strings. A failure from the hook appears above the buttons, so the person
 * can still choose any way on that is offered.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { FittingText } from '@qv/mobile-ui/button/FittingText'
import { PeltoLogo, PeltoLogoName } from '@qv/mobile-ui/header/PeltoLogo'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { commonStringsState } from '@qv/services/cms/commonStrings'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { useCallback } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSnapshot } from 'valtio'
import { defaultTexts, FETCH_ALL_PRE_SIGN_IN } from './preSignInPage'
import { SignInFailure } from './SignInFailure'
import { useWelcome } from './useWelcome'

/** Room left and right of the buttons together. */
const buttonMargins = 100

/** In a lower window the logo is smaller, so that the picture has more room. */
const shortWindow = 700
/**
 * Used only below the limit: a window 699 high gets this size, while one of 700 keeps the logo's
 * own, because spreading false adds no props.
 */
const smallLogo = { width: 152, height: 56 }

type Props = NativeStackScreenProps<RootRoutes, 'PreSignIn'>

/** The page that welcomes a visitor: sign up, sign in, or look around first. */
export function PreSignIn({ navigation }: Props) {
  // The whole result goes to PageBody, so the render function below runs with a page and need not
  // deal with content that is absent.
  const content = useContent(FETCH_ALL_PRE_SIGN_IN, 'PreSignIn')
  // failure is either false or the complete props of SignInFailure, which is why it can be spread
  // below. busy is already false while another screen is in front, so the indicator does not cover
  // that one.
  const { busy, failure, signIn, signUp, skip } = useWelcome(navigation)
  // A snapshot, so the page draws again when the shared strings change, and default labels built
  // from them follow.
  const { commonStrings } = useSnapshot(commonStringsState)
  // A market without this flag yields undefined, and the sign-up button is shown. Only an explicit
  // true hides it.
  const hideSignUp = useMarketFlagsStore(s => s.flags.hideSignUpFeatureByMarket)
  const window = useWindowDimensions()
  // Gives both framed buttons the same width whatever their labels: a window 390 wide leaves 290.
  // It is worked out on each render, so it follows a turned phone.
  const width = window.width - buttonMargins
  // Logs each time the page comes into focus, also on a return to it. The empty dependency list
  // keeps the callback the same between renders; a new one each time would make the effect run,
  // and log, again.
  useFocusEffect(useCallback(() => Logger.info('User navigated to the PreSignIn page.'), []))

  return (
    <PageBody
      content={content}
      isBusy={busy}
      busyLabel="pre-sign-in-activity-indicator"
      errorLabel="pre-sign-in-error"
      // A session may wait behind the sensor, and nobody has come in yet.
      signedIn={false}
    >
      {page => {
        // Covers the greeting and the three button labels. The statement has no default, so it
        // depends on the content alone.
        const texts = withDefaults(page, defaultTexts(commonStrings))
        // Read from the page itself, as there is no default picture. Without a source the image is
        // left out, and the texts and buttons stand in the middle of the page.
        const hero = pictureSource(page.hero_imageConnection)
        // The picture lies outside the scroller, so only the logo, texts and buttons move when
        // they do not fit.
        return (
          <SafeArea edges={['bottom']} style={styles.page}>
            <View style={styles.page} {...accessibility('pre-sign-in-container')}>
              {hero && (
                <Image
                  source={hero}
                  contentFit="cover"
                  accessibilityLabel=""
                  style={styles.hero}
                  {...accessibility('pre-sign-in-image')}
                />
              )}
              <ScrollView style={styles.scroller} alwaysBounceVertical={false}>
                <View style={styles.logo} {...accessibility('pre-sign-in-logo-container')}>
                  <View accessibilityRole="image" accessibilityLabel="logo">
                    <PeltoLogo
                      name={PeltoLogoName.PELTO_LOGO_POWERED}
                      {...(window.height < shortWindow && smallLogo)}
                    />
                  </View>
                </View>
                <View style={styles.message} {...accessibility('pre-sign-in-message')}>
                  <Heading
                    level={1}
                    style={styles.greeting}
                    {...accessibility('pre-sign-in-message-text')}
                  >
                    {texts.greeting}
                  </Heading>
                  <ContentText
                    style={styles.statement}
                    {...accessibility('pre-sign-in-subtitle-text')}
                  >
                    {texts.statement}
                  </ContentText>
                </View>
                <View style={styles.buttons} {...accessibility('pre-sign-in-buttons-container')}>
                  {failure && <SignInFailure {...failure} />}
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
                        <FittingText
                          fits
                          style={[styles.label, styles.signUpLabel]}
                          {...accessibility('pre-sign-up-btn-text')}
                        >
                          {texts.sign_up}
                        </FittingText>
                      </View>
                    </Pressable>
                  )}
                  <Pressable
                    accessibilityRole="button"
                    style={[styles.button, styles.signIn, { width }]}
                    onPress={signIn}
                    {...accessibility('pre-sign-in-btn')}
                  >
                    <FittingText
                      fits
                      style={styles.label}
                      {...accessibility('pre-sign-in-btn-text')}
                    >
                      {texts.sign_in}
                    </FittingText>
                  </Pressable>
                  <Pressable
                    accessibilityRole="button"
                    hitSlop={4}
                    onPress={skip}
                    {...accessibility('pre-sign-in-skip-btn')}
                  >
                    <Text style={styles.skip}>{texts.skip_sign_in}</Text>
                  </Pressable>
                </View>
              </ScrollView>
            </View>
          </SafeArea>
        )
      }}
    </PageBody>
  )
}

/**
 * The hero and the scroller share the height between them. On a page 700 high, contents of 500
 * leave the picture 200. Contents of 650 would leave 50, but the picture keeps its 96, and the
 * scroller shrinks to 604 and scrolls. Changing the grow or shrink values of one without the other
 * breaks this balance. signUpLabel must come after label in a style list, since it overrides the
 * black colour.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
  // Takes what the texts leave, and keeps a strip of a small phone for itself.
  hero: { flexGrow: 1, flexShrink: 0, flexBasis: 96 },
  scroller: { flexGrow: 0, flexShrink: 1, backgroundColor: colors.white },
  logo: { alignItems: 'center', marginTop: 30, marginBottom: 18 },
  message: { marginBottom: 20 },
  greeting: {
    ...textStyles.pageTitle,
    paddingHorizontal: 24,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  statement: {
    ...textStyles.bodyMedium,
    marginTop: 5,
    marginHorizontal: 40,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  buttons: { width: '100%', alignItems: 'center' },
  button: { marginVertical: 6, paddingVertical: 15, paddingHorizontal: 12, borderRadius: 4 },
  signUp: { backgroundColor: colors.primaryBlack },
  signIn: { borderWidth: 1, borderColor: colors.black },
  label: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 16,
    letterSpacing: 0.05,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors.black,
  },
  signUpLabel: { color: colors.white },
  skip: {
    ...textStyles.bodyMedium,
    marginVertical: 10,
    textAlign: 'center',
    textDecorationLine: 'underline',
    color: colors.primaryBlack,
  },
})
