import { accessibility } from '@pelto/services/accessibility'
import { pictureSource } from '@pelto/services/content/picture'
import { useOpenRoute } from '@pelto/services/navigation/useOpenRoute'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { StyleSheet, View } from 'react-native'
import type { MyDevicesPage } from './myDevicesPage'

/** Leads a visitor to their account, and everybody else to their first device. */
export function NoDevices({ page }: { page: MyDevicesPage }) {
  const openRoute = useOpenRoute()
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  const picture = pictureSource(page.no_devices_imageConnection)
  return (
    <>
      <View style={styles.card}>
        {picture && (
          <Image
            source={picture}
            contentFit="contain"
            style={styles.picture}
            {...accessibility('devices-intro-icon')}
          />
        )}
        <ContentText style={styles.text} {...accessibility('devices-intro-description')}>
          {page.no_devices_text}
        </ContentText>
        {isAuthenticated && page.pair_device_button_text && (
          <QVButton
            block
            btnText={page.pair_device_button_text}
            onPress={() => openRoute('DEVICE_PAIRING_STACK')}
          />
        )}
      </View>
      {!isAuthenticated && <PageSignInPrompt label="devicePairing" />}
    </>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: 20,
    paddingVertical: 32,
    paddingHorizontal: 20,
    alignItems: 'center',
    backgroundColor: colors.white,
  },
  picture: { width: '33%', aspectRatio: 1 },
  text: { ...textStyles.bodyLarge, textAlign: 'center', color: colors.primaryBlack },
})
