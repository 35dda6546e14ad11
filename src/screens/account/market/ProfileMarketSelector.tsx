import { useApolloClient } from '@apollo/client/react'
import { MarketSelectionForm } from '@pelto/screens/marketSelection/MarketSelectionForm'
import { useDowntimeConfigStore } from '@pelto/services/downtime/downtimeStore'
import { getDowntimeConfig } from '@pelto/services/downtime/getDowntimeConfig'
import { colors } from '@qv/mobile-ui'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { ScrollView, StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { AccountHeader } from '../AccountHeader'
import type { AccountRoutes } from '../AccountNavigation'

type Props = NativeStackScreenProps<AccountRoutes, 'ProfileMarketSelector'>

/** Another market or language; the app then starts over in it. */
export function ProfileMarketSelector({ navigation, route }: Props) {
  const client = useApolloClient()

  async function startOver() {
    await getDowntimeConfig(client)
    const isDown = useDowntimeConfigStore.getState().isAppInMaintenance()
    const name = isDown ? 'Maintenance' : 'TabNavEntry'
    navigation.getParent()?.reset({ index: 0, routes: [{ name }] })
  }

  return (
    <SafeAreaView edges={['top', 'bottom']} style={styles.page}>
      <AccountHeader
        title={route.params?.screenTitle || 'Market Selection'}
        backLabel="market-selection-form-back"
      />
      <ScrollView style={styles.form} contentContainerStyle={styles.content}>
        <MarketSelectionForm onSubmit={startOver} />
      </ScrollView>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  form: { flex: 1, backgroundColor: colors.greybackground },
  content: { flexGrow: 1, paddingTop: 32, paddingBottom: 24 },
})
