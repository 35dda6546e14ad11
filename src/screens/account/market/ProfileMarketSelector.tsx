/*
 * Wraps the market form in an account page and decides where the app goes after it. When the form
 * reports a submit, the navigator above the account pages is reset to a single route; when it
 * calls onKept, the page just goes back by one.
 */
import { MarketSelectionForm } from '@pelto/screens/marketSelection/MarketSelectionForm'
import { colors } from '@qv/mobile-ui'
import { useDowntimeConfigStore } from '@qv/services/downtime/downtimeStore'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { ScrollView, StyleSheet } from 'react-native'
import { AccountFrame } from '../AccountFrame'
import type { AccountRoutes } from '../AccountNavigation'

type Props = NativeStackScreenProps<AccountRoutes, 'ProfileMarketSelector'>

/** Another market or language; the app then starts over in it. */
export function ProfileMarketSelector({ navigation, route }: Props) {
  function startOver() {
    // Read when the change is done, not while rendering, so maintenance that began with the page
    // open still counts.
    const isDown = useDowntimeConfigStore.getState().isAppInMaintenance()
    const name = isDown ? 'Maintenance' : 'TabNavEntry'
    // The reset goes to the parent, because this screen's own navigator holds only the account
    // pages and does not know these routes.
    navigation.getParent()?.reset({ index: 0, routes: [{ name }] })
  }

  return (
    <AccountFrame
      title={route.params?.screenTitle || 'Market Selection'}
      backLabel="market-selection-form-back"
      background={colors.greybackground}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <MarketSelectionForm onSubmit={startOver} onKept={navigation.goBack} />
      </ScrollView>
    </AccountFrame>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 32, paddingBottom: 24 },
})
