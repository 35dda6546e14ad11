/*
 * Draws the first-start page for choosing a market and language, and decides where the person goes
 * next. Two things can fail separately: the page's own content, which PageBody handles, and the
 * form, which reports through a callback and is tracked in local state. Both lead to the same
 * refresh, which asks for the content and the markets again. Once the form is submitted, the way
 * leads to maintenance, back to the splash or on to the introduction, checked in that order.
 */
import type { RootRoutes } from '@pelto/navigation/rootRoutes'
import { findMarkets } from '@pelto/screens/marketSelection/findMarkets'
import {
  FETCH_ALL_MARKET_SELECTION_FORM,
  MarketSelectionForm,
} from '@pelto/screens/marketSelection/MarketSelectionForm'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { PeltoLogo, PeltoLogoName } from '@qv/mobile-ui/header/PeltoLogo'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { preloadContent } from '@qv/services/content/loadContent'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { useDowntimeConfigStore } from '@qv/services/downtime/downtimeStore'
import { setFirstTimeMarketSelection } from '@qv/services/globalVariables/globalStore'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { defaults, FETCH_ALL_MARKET_SELECTION } from './marketSelectionPage'

/** In a lower window the texts stand closer, so that "Continue" is in sight. */
const shortWindow = 700

type Props = NativeStackScreenProps<RootRoutes, 'MarketSelection'>

/** The first page of a first start: where the person shops, and in which language. */
export function MarketSelector({ navigation }: Props) {
  const content = useContent(FETCH_ALL_MARKET_SELECTION, 'MarketSelection')
  // Strictly lower: a window of 699 gets the closer spacing, one of 700 does not. The hook follows
  // rotation and resizing.
  const isShort = useWindowDimensions().height < shortWindow
  const [formFailed, setFormFailed] = useState(false)
  // Asked for already now: the form is drawn only once the texts of the page are there.
  useEffect(() => preloadContent(FETCH_ALL_MARKET_SELECTION_FORM), [])

  function onContinue() {
    // Comes before the branches, so the selection counts as made whichever way the person leaves,
    // maintenance included.
    setFirstTimeMarketSelection(false)
    // Read at the moment of the press, not at render, so downtime that began while the page was
    // open still counts.
    if (useDowntimeConfigStore.getState().isAppInMaintenance()) {
      // A reset leaves Maintenance as the sole route, so there is no way back to this page from
      // it.
      return navigation.reset({ index: 0, routes: [{ name: 'Maintenance' }] })
    }
    // An update that has to be offered first waits on the splash.
    const isSplashBelow = navigation.getState().routes.some(({ name }) => name === 'SplashScreen')
    // Returns to the splash already in the stack instead of putting a second one on top.
    if (isSplashBelow) navigation.popTo('SplashScreen')
    else navigation.navigate('OnBoarding')
  }

  async function refresh() {
    // A load that is still running isn't started a second time.
    if (content.status !== 'loading') content.refresh()
    // Awaited before the failure is cleared, because clearing it mounts the form again. If this
    // throws, formFailed stays true and the error remains in view with its retry.
    await findMarkets()
    setFormFailed(false)
  }

  return (
    <PageBody
      content={content}
      busyLabel="market-selection-activity-indicator"
      errorLabel="market-selection-error-container"
      refresh={refresh}
      signedIn={false}
    >
      {page => {
        // Replaces the whole page, form included, so the form starts afresh after a successful
        // refresh.
        if (formFailed) {
          return <PageError label="market-selection-error-container" refresh={refresh} />
        }
        // Fields the editors left empty take the page's default texts, so the headings and the
        // submit label don't depend on a complete entry.
        const { screen_title, screen_subtitle, submit_label, header_imageConnection } =
          withDefaults(page, defaults)
        // Without a usable picture the image is left out altogether, and the part below it gets
        // the free height.
        const picture = pictureSource(header_imageConnection)
        return (
          <SafeArea
            edges={['bottom']}
            style={styles.page}
            {...accessibility('market-selection-container')}
          >
            <ScrollView
              contentContainerStyle={styles.content}
              {...accessibility('market-selection-form-container')}
            >
              {picture && (
                <Image
                  source={picture}
                  contentFit="cover"
                  accessibilityLabel=""
                  style={styles.picture}
                  {...accessibility('market-selection-image')}
                />
              )}
              <View style={styles.belowPicture}>
                <View
                  style={[styles.logo, isShort && styles.closerLogo]}
                  {...accessibility('market-selection-logo-container')}
                >
                  <PeltoLogo name={PeltoLogoName.PELTO_LOGO_POWERED} width={152} height={56} />
                </View>
                <View
                  style={[styles.titles, isShort && styles.closerTitles]}
                  {...accessibility('market-selection-title-container')}
                >
                  <Heading
                    level={1}
                    style={styles.title}
                    {...accessibility('market-selection-title')}
                  >
                    {screen_title}
                  </Heading>
                  <ContentText
                    style={styles.subtitle}
                    {...accessibility('market-selection-subtitle')}
                  >
                    {screen_subtitle}
                  </ContentText>
                </View>
                <MarketSelectionForm
                  submitLabel={submit_label}
                  onSubmit={onContinue}
                  errorCallback={() => setFormFailed(true)}
                />
              </View>
            </ScrollView>
          </SafeArea>
        )
      }}
    </PageBody>
  )
}

/**
 * Picture and lower part share the spare height 99 to 1: with 100 points to spare the picture
 * grows from 72 to 171. At its limit of 340 the rest goes to the lower part, which centres its
 * content. The closer variants stand after the normal styles in their arrays and so override them;
 * together they cut the margins from 28 + 20 + 24 = 72 to 16 + 12 + 14 = 42 points. The scroll
 * view's flexGrow is what makes there be spare height to share.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  content: { flexGrow: 1, paddingBottom: 16 },
  // Takes what the form leaves, and keeps a strip of a small phone for itself.
  picture: {
    flexGrow: 99,
    flexShrink: 0,
    flexBasis: 72,
    maxHeight: 340,
    backgroundColor: colors.neutral20,
  },
  // On a tall phone, the room that the picture does not need lies around the form.
  belowPicture: { flexGrow: 1, justifyContent: 'center' },
  logo: { alignItems: 'center', marginTop: 28 },
  titles: { marginTop: 20, marginBottom: 24, paddingHorizontal: 16 },
  closerLogo: { marginTop: 16 },
  closerTitles: { marginTop: 12, marginBottom: 14 },
  title: { ...textStyles.pageTitle, textAlign: 'center', color: colors.primaryBlack },
  subtitle: {
    marginTop: 8,
    ...textStyles.bodyMedium,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
})
