import { useContent } from '@qv/services/content/useContent'
import { setLocalization } from '@qv/services/localization/localization'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { StyleSheet, Text, TouchableOpacity, useWindowDimensions, View } from 'react-native'
import { accessibility } from '../accessibility'
import { DefaultErrorImage, Error404Image, OopsImage } from '../artwork/errorImages'
import { Heading } from '../base/Heading'
import { useAnnounced } from '../base/useAnnounced'
import { RefreshIcon } from '../icons/arrowIcons'
import { useAnyNavigation } from '../navigation'
import { colors } from '../tokens/colors'
import { fontFamily, textStyles } from '../tokens/typography'
import { errorType, FETCH_ERROR_PAGE, findErrorTexts } from './errorPageContent'

type Props = {
  /** An `errorType`, or the code that a failed query reported */
  errorCode?: string | number
  refresh?: () => void
  /** Fits the view into a panel instead of filling the screen */
  smallContainer?: boolean
  /** Gives the parts their test identifiers */
  identify?: (label: string) => object
  /** Leads to the choice of a market in the account; as the auth store says unless given */
  signedIn?: boolean
}

/** Stands in place of a screen's content that failed to load. */
export function ErrorScreen({
  errorCode,
  refresh,
  smallContainer = false,
  identify = accessibility,
  signedIn,
}: Props) {
  const { width, height } = useWindowDimensions()
  // In a panel on a short phone the button would lie out of sight.
  const isTight = smallContainer && height < 700
  const pictureHeight = isTight ? { height: 80 } : {}
  const { page, status } = useContent(FETCH_ERROR_PAGE, 'ErrorScreen')
  const chooseMarket = useChooseMarket(signedIn)
  const texts = findErrorTexts(page, errorCode)
  const isMarketError = errorCode === errorType.INVALID_LOCALE
  useAnnounced(status === 'loading' ? undefined : `${texts.error_title}\n${texts.error_message}`)

  return (
    <View
      role="alert"
      style={[styles.container, smallContainer ? styles.small : [styles.full, { width }]]}
      {...identify('error-screen-container')}
    >
      {errorCode === errorType.ERROR_404 ? (
        <Error404Image
          {...pictureHeight}
          style={styles.picture}
          {...identify('error-screen-404-image')}
        />
      ) : (
        <DefaultErrorImage
          {...pictureHeight}
          style={styles.picture}
          {...identify('error-screen-default-image')}
        />
      )}
      <OopsImage style={styles.oops} {...identify('error-screen-oops-image')} />
      <Heading style={styles.title} {...identify('error-screen-title')}>
        {texts.error_title}
      </Heading>
      <Text style={styles.message} {...identify('error-screen-text')}>
        {texts.error_message}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={isMarketError ? chooseMarket : () => refresh?.()}
        style={[styles.button, isTight && styles.tightButton]}
        {...identify('error-screen-button')}
      >
        {!isMarketError && (
          <RefreshIcon
            size={24}
            color={colors.white}
            style={styles.glyph}
            {...identify('error-screen-button-icon')}
          />
        )}
        <Text style={styles.label} {...identify('error-screen-button-label')}>
          {texts.button_label}
        </Text>
      </TouchableOpacity>
    </View>
  )
}

/** Leads to the choice of a market, which starts from the one that always has content. */
function useChooseMarket(signedIn?: boolean) {
  // Start-up shows its failures outside of any navigator.
  const navigation = useAnyNavigation()
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  return async () => {
    await setLocalization('us', 'en')
    if (signedIn ?? isAuthenticated)
      navigation?.navigate('Account', { screen: 'ProfileMarketSelector' })
    else navigation?.navigate('MarketSelection')
  }
}

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.greybackground,
  },
  full: { flex: 1 },
  small: { width: '100%' },
  picture: { marginBottom: 30 },
  oops: { marginBottom: 24 },
  title: {
    fontFamily: fontFamily.light,
    fontSize: 22,
    textAlign: 'center',
    marginBottom: 15,
    paddingHorizontal: 12,
  },
  message: {
    fontFamily: fontFamily.light,
    fontSize: 16,
    textAlign: 'center',
    paddingHorizontal: 12,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: 60,
    paddingVertical: 12,
    paddingHorizontal: 40,
    borderRadius: 4,
    backgroundColor: colors.primaryBlack,
  },
  tightButton: { marginTop: 24 },
  glyph: { marginRight: 10 },
  label: {
    ...textStyles.button,
    color: colors.white,
  },
})
