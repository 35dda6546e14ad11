import { ModalStack } from '../../navigation/ModalStack'
import { useCreateEditTreatmentRouteStore } from '../../routeStores'
import { editingScreens } from './editingScreens'

/** Changes the treatment that `useCreateEditTreatmentRouteStore` names, or makes a new one. */
export function CreateEditTreatmentNavigator() {
  const initialParams = useCreateEditTreatmentRouteStore(s => s.initialParams)
  return (
    <ModalStack
      canOpen
      screens={editingScreens}
      paramsOf={name => (name === 'TREATMENT_EDIT' ? { ...initialParams } : undefined)}
    />
  )
}
