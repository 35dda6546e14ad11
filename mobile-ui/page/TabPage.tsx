import { accessibility } from '@pelto/services/accessibility'
import { useQuickStartBanner } from '@qv/device-management-feature'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AccountAndCart } from '../header/MarketCart'
import { PeltoLogo, PeltoLogoName } from '../header/PeltoLogo'
import { QVSafeAreaView } from '../safeArea/QVSafeAreaView'
import { SafeAreaWithInsets } from '../safeArea/SafeAreaWithInsets'

type Props = { title?: string; children: ReactNode }

/** The frame of a tab's first page, with the way back to a device that is at work. */
export function TabPage({ title, children }: Props) {
  const QuickStartBanner = useQuickStartBanner()
  return (
    <SafeAreaWithInsets>
      <QVSafeAreaView
        headerTitle={title}
        headerLeft={
          <View style={styles.logo} {...accessibility('logo')}>
            <PeltoLogo name={PeltoLogoName.PELTO_LOGO_ICON} />
          </View>
        }
        headerRight={<AccountAndCart />}
        showLumbra={Boolean(QuickStartBanner)}
        lumbraBanner={QuickStartBanner && <QuickStartBanner />}
      >
        {children}
      </QVSafeAreaView>
    </SafeAreaWithInsets>
  )
}

const styles = StyleSheet.create({ logo: { left: 20 } })
