import { PeltoLogo, PeltoLogoName } from '@qv/mobile-ui/header/PeltoLogo'
import { Icon } from '@qv/mobile-ui/icons/Icon'
import { IconName } from '@qv/mobile-ui/icons/iconMap'
import { Loader } from '@qv/mobile-ui/overlay/Loader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { StyleSheet, View } from 'react-native'
import { SplashGradient } from './SplashGradient'

/**
 * The start-up splash; the first route draws the same, so the change between them is not seen.
 * `assets/icons/splash-ios.png`, which an iPhone shows before, has the logo at the same place.
 */
export const SplashPicture = () => (
  <SplashGradient style={styles.fill} {...accessibility('splash-container')}>
    <SafeArea edges={['bottom']} style={styles.fill}>
      <View style={styles.splash}>
        <View style={styles.logo} {...accessibility('splash-pelto-logo')}>
          <PeltoLogo name={PeltoLogoName.PELTO_LOGO_POWERED_SOLID} />
        </View>
        <Loader color={colors.primaryWhite} customStyles={styles.loader} />
        <View style={styles.maker} {...accessibility('splash-orvanta-logo')}>
          <Icon iconName={IconName.PELTO_SMALL_LOGO} size={100} color={colors.white} />
        </View>
      </View>
    </SafeArea>
  </SplashGradient>
)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  splash: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  logo: { marginBottom: 40 },
  loader: { marginTop: 40, left: 0 },
  maker: { position: 'absolute', bottom: 30 },
})
