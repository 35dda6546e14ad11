/*
 * Shows the first page of the pairing, with what it needs and a button that starts it. The content
 * is merged with default words by `landingTexts`, and the same texts serve the page and the alerts
 * that `useGetStarted` opens. The button hands over to that hook, which does the checks and the
 * navigation. Beside this, the page gives the device engine a token once when it opens.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { WholePicture } from '@qv/mobile-ui/base/WholePicture'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { vectorIcon } from '@qv/mobile-ui/icons/vectorIcon'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { needsLocation } from '../../bluetooth/locationCheck'
import { DevicePage } from '../../page/DevicePage'
import { useDeviceContent } from '../../page/useDeviceContent'
import { FETCH_ALL_PAIRING_LANDING, landingTexts } from './pairingLandingPage'
import { updateToken } from './updateToken'
import { useGetStarted } from './useGetStarted'

/**
 * Made once, outside the component: a new component type at each render would make React mount the
 * icon again.
 */
const BluetoothIcon = vectorIcon({ line: 'M6.5 7.5l11 9L12 21V3l5.5 4.5-11 9' })

/** Says what pairing needs, and sees to it. */
export function PairingLandingScreen() {
  const navigation = useNavigation()
  const content = useDeviceContent(FETCH_ALL_PAIRING_LANDING, 'PairingLandingScreen')
  // Entries exist only once the content is ready. Until then, and after an error, both parts are
  // undefined.
  const { result, common } = content.status === 'ready' ? content.entries : {}
  // Spreading undefined adds nothing, so without content the defaults are left. The common strings
  // come last and would win if both collections had a field of the same name.
  const texts = landingTexts({ ...result, ...common })
  // Called in each state of the content, also while loading, because hooks must run in the same
  // order at each render.
  const getStarted = useGetStarted(texts)
  // `void` keeps the promise from being returned, since React would take it for a cleanup
  // function. Nothing waits for the token, and `updateToken` handles its own errors.
  useEffect(() => void updateToken(), [])

  // The title is held back while loading, so the default does not flash up before the editors'
  // own. After an error the default title is shown, and closing works in that state too. The
  // sentence about location services appears only on phones whose search needs them.
  return (
    <DevicePage
      label="devices-pair-new-devices"
      title={content.status === 'loading' ? undefined : texts.title}
      onClose={() => navigation.goBack()}
      content={content}
      color={colors.primaryGray}
      foot={
        <View {...accessibility('devices-pair-new-devices-start-btn')}>
          <QVButton block btnText={texts.get_started_button_text} onPress={getStarted} />
        </View>
      }
    >
      <ScrollView contentContainerStyle={styles.content}>
        <WholePicture
          uri={pictureSource(texts.base_imageConnection)?.uri}
          {...accessibility('devices-pair-new-devices-image')}
        />
        <View style={styles.texts}>
          <Heading style={styles.headline} {...accessibility('devices-pair-new-devices-headline')}>
            {texts.headline}
          </Heading>
          <ContentText
            style={styles.instructions}
            {...accessibility('devices-pair-new-devices-headline')}
          >
            {texts.instructions}
          </ContentText>
        </View>
        <View style={styles.panel}>
          <BluetoothIcon size={40} color={colors.primaryBlack} />
          <ContentText style={styles.info} {...accessibility('devices-pair-new-devices-info')}>
            {texts.ble_info_text}
          </ContentText>
          {needsLocation() && (
            <ContentText style={styles.info}>{texts.location_services_required}</ContentText>
          )}
        </View>
      </ScrollView>
    </DevicePage>
  )
}

/**
 * The bottom padding of `content` keeps the panel clear of the foot when the page is scrolled to
 * its end.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: 24 },
  texts: { gap: 12, paddingVertical: 24, paddingHorizontal: 20 },
  headline: { ...textStyles.headlineLarge_H4, textAlign: 'center', color: colors.primaryBlack },
  instructions: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
  panel: {
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 20,
    paddingVertical: 24,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  info: { ...textStyles.bodyMedium, textAlign: 'center', color: colors.primaryBlack },
})
