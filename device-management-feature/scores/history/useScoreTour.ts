import { useNavigation } from '@react-navigation/native'
import { useRunTreatmentRouteStore } from '../../routeStores'

/** Opens the slides about the score of a treatment, only to read. */
export function useScoreTour() {
  const navigation = useNavigation()
  return () => {
    const { setInitialRoute, setInitialParams } = useRunTreatmentRouteStore.getState()
    setInitialRoute('KEXI_SCORE_ONBOARDING')
    setInitialParams({})
    navigation.navigate('RUN_TREATMENT_STACK')
  }
}
