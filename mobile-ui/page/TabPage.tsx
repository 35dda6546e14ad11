import { accessibility } from '@qv/services/accessibility'
import type { ComponentType, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AccountAndCart } from '../header/MarketCart'
import { PeltoLogo, PeltoLogoName } from '../header/PeltoLogo'
import { QVSafeAreaView } from '../safeArea/QVSafeAreaView'

type Props = {
  title?: string
  /** In place of the logo */
  left?: ReactNode
  /** Leads back to a device that is at work */
  QuickStartBanner?: ComponentType
  children: ReactNode
}

/** The frame of a tab's first page. */
export const TabPage = ({ title, left = <TabLogo />, QuickStartBanner, children }: Props) => (
  <QVSafeAreaView
    headerTitle={title}
    headerLeft={left}
    headerRight={<AccountAndCart />}
    showLumbra={Boolean(QuickStartBanner)}
    lumbraBanner={QuickStartBanner && <QuickStartBanner />}
  >
    {children}
  </QVSafeAreaView>
)

const TabLogo = () => (
  <View style={styles.logo} {...accessibility('logo')}>
    <PeltoLogo name={PeltoLogoName.PELTO_LOGO_ICON} />
  </View>
)

const styles = StyleSheet.create({ logo: { left: 20 } })
