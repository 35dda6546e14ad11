import { accessibility } from '@pelto/services/accessibility'
import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AccountAndCart } from '../header/MarketCart'
import { PeltoLogo, PeltoLogoName } from '../header/PeltoLogo'
import { QVSafeAreaView } from '../safeArea/QVSafeAreaView'

type Props = {
  title?: string
  /** Leads back to a device that is at work */
  QuickStartBanner?: ComponentType
  children: ReactNode
}

/** The frame of a tab's first page. */
export const TabPage = ({ title, QuickStartBanner, children }: Props) => (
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
)

const styles = StyleSheet.create({ logo: { left: 20 } })
