/*
 * Shows the market form within the account pages and, once it is submitted, checks for downtime
 * and restarts navigation from a single route. The downtime request is awaited without using its
 * result; the shared store is read right after it. A failed request is logged and does not hold
 * the person on this screen.
 */
import { useApolloClient } from '@apollo/client/react'
import { useDowntimeConfigStore } from '@pelto/downtime/downtimeStore'
import { getDowntimeConfig } from '@pelto/downtime/getDowntimeConfig'
import { MarketSelectionForm } from '@pelto/firstRun/marketSelection/MarketSelectionForm'
import { Logger } from '@pelto/logging/Logger'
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
    // Remains the target when the request fails, even if the store still holds an earlier
    // maintenance state.
    let next = 'TabNavEntry'
    try {
      await getDowntimeConfig(client)
      // Read through getState because this runs after an await, when a value taken during render
      // could be out of date.
      if (useDowntimeConfigStore.getState().isAppInMaintenance()) next = 'Maintenance'
    } catch (error) {
      const message = 'Failed to get downtime config on Market Selection screen'
      Logger.error(message, 'MarketSelection', error)
    }
    // The parent navigator holds the account pages as one route, so resetting it removes them and
    // leaves nothing to go back to.
    navigation.getParent()?.reset({ index: 0, routes: [{ name: next }] })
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
