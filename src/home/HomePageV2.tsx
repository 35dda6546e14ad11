import { accessibility } from '@pelto/accessibility'
import {
  HeaderAccount,
  PeltoLogo,
  PeltoLogoName,
  QVSafeAreaView,
  SafeAreaWithInsets,
} from '@qv/mobile-ui'
import { StyleSheet, View } from 'react-native'

export function HomePageV2() {
  return (
    <SafeAreaWithInsets>
      <QVSafeAreaView
        headerLeft={
          <View style={styles.logo} {...accessibility('logo')}>
            <PeltoLogo name={PeltoLogoName.PELTO_LOGO_ICON} />
          </View>
        }
        headerRight={<HeaderAccount />}
      />
    </SafeAreaWithInsets>
  )
}

const styles = StyleSheet.create({ logo: { left: 20 } })
