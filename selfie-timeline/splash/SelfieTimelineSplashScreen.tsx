/*
 * Shows the page that introduces the selfies and leads on to them. Its texts and picture come from
 * a content query, and `PageBody` gets the result and calls the inner function with the loaded
 * page. Missing texts are replaced here, while a missing picture is simply left out. Pressing the
 * button does not navigate directly: the navigation is handed to the agreement sheet as a
 * callback.
 */
import { useAgreementSheet } from '@qv/mobile-ui/agreements/useAgreementSheet'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { useOverlayStore } from '@qv/mobile-ui/overlay/overlayStore'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, picture, text } from '@qv/services/content/fields'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { useLayoutEffect } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { SelfieRoutes } from '../navigation/selfieRoutes'
import { Color } from '../selfies/Color'

/**
 * The field names are read again below, from `page` and as keys of `defaults`, so a renamed field
 * has to change in all these places.
 */
const SPLASH_PAGE = contentQuery(
  'fetchAllSelfieSplash',
  {
    result: from('all_selfie_timeline_splash_page', {
      title: text,
      selfie_splash_subtitle: text,
      selfie_splash_main_button_text: text,
      selfie_splash_imageConnection: picture,
    }),
  },
  { missing: 'is empty' },
)

/**
 * Only the two texts have a default here. The button's label falls back to the shared word for
 * going on, and the picture has no substitute.
 */
const defaults = {
  title: 'Selfie timeline',
  selfie_splash_subtitle: 'Take a selfie now and then, and see how your skin changes.',
}

/** What the selfies are good for, and the way to the agreement that they need */
export function SelfieTimelineSplashScreen() {
  const navigation = useNavigation<NativeStackNavigationProp<SelfieRoutes>>()
  const content = useContent(SPLASH_PAGE, 'SelfieTimelineSplashScreen')
  const askForConsents = useAgreementSheet()
  // Asked for up here although only the button needs it: the function inside `PageBody` is no
  // component, and hooks must run in the same order at every rendering.
  const goOn = useSharedText('continue', 'Continue')
  // Before this page puts its own busy indicator there.
  useLayoutEffect(() => useOverlayStore.getState().clearPageOverlays(), [])

  // The header stands outside `PageBody`, so the back arrow does not depend on the content. Its
  // title is undefined as long as there is no page, and the default title is used only in the
  // body.
  return (
    <SafeArea edges={['top']} style={styles.page} {...accessibility('selfie-timeline-intro-page')}>
      <PeltoHeader
        title={content.page?.title}
        left={<BackArrow />}
        right={<AccountAndCart />}
        {...accessibility('header')}
      />
      <PageBody content={content} busyLabel="s-t-splash-busy" errorLabel="s-t-splash-error">
        {page => {
          const { title, selfie_splash_subtitle } = withDefaults(page, defaults)
          // Read from `page` itself, as is the button's text, since neither has an entry in
          // `defaults`. An empty button text also gives way to `goOn`, because `||` is used and
          // not `??`.
          const source = pictureSource(page.selfie_splash_imageConnection)
          return (
            <SafeArea edges={['bottom']} style={styles.content}>
              <ScrollView contentContainerStyle={styles.scrolled}>
                {source && (
                  <Image
                    source={source}
                    style={styles.picture}
                    {...accessibility('s-t-splash-image')}
                  />
                )}
                <View style={styles.texts}>
                  <Heading
                    style={[textStyles.headlineLarge_H4, styles.text]}
                    {...accessibility('s-t-splash-title')}
                  >
                    {title}
                  </Heading>
                  <Text
                    style={[textStyles.bodyLarge, styles.text]}
                    {...accessibility('s-t-splash-subtitle')}
                  >
                    {selfie_splash_subtitle}
                  </Text>
                </View>
              </ScrollView>
              <QVButton
                block
                disableAutoCapitalize
                btnText={page.selfie_splash_main_button_text || goOn}
                btnAccessibilityLabel="s-t-get-started-btn"
                btnStyles={styles.button}
                btnTextStyles={styles.label}
                onPress={() =>
                  askForConsents('selfie-timeline', () => navigation.navigate('SELFIE_HOME'))
                }
              />
            </SafeArea>
          )
        }}
      </PageBody>
    </SafeArea>
  )
}

/**
 * `scrolled` fills the height even if the content is short, which gives the picture spare room to
 * grow into. It starts at 160 points and takes nine tenths of what is left: with 100 points to
 * spare it becomes 250 high. Longer texts leave nothing to share out, and the page scrolls. In
 * `label` the colour comes after the spread, so that it wins over one from the text style.
 */
const styles = StyleSheet.create({
  // Behind the notch it is that of the header.
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, backgroundColor: colors.primaryGray },
  scrolled: { flexGrow: 1 },
  picture: { width: '100%', flexGrow: 0.9, flexBasis: 160 },
  texts: { gap: 12, paddingHorizontal: 24, paddingVertical: 24 },
  text: { textAlign: 'center', color: colors.primaryBlack },
  button: {
    minHeight: 44,
    paddingVertical: 12,
    borderRadius: 0,
    backgroundColor: Color.PRIMARY_BLACK,
  },
  label: { ...textStyles.bodyMediumBold, color: Color.PRIMARY_GHOST },
})
