import { useNavigation } from '@react-navigation/native'
import { useRunTreatmentRouteStore } from '../../routeStores'

/** Opens the slides about the score of a treatment, only to read. */
export function useScoreTour() {
  const navigation = useNavigation()
  return () => useRunTreatmentRouteStore.open(navigation, 'KEXI_SCORE_ONBOARDING', {})
}
