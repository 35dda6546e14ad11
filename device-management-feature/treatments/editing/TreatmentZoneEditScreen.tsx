/*
 * Loads the texts for one area and hands them, with the treatment from the edit store, to the
 * editor. The choice that is not saved yet lives in this component, while the editor writes
 * finished zones to the store. Leaving without saving therefore drops the choice and does not
 * change the treatment.
 */
import { useEditTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { withDefaults } from '@qv/services/content/withDefaults'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useState } from 'react'
import { useDeviceContent } from '../../page/useDeviceContent'
import type { EditingRoutes } from './editingRoutes'
import { FETCH_ALL_TREATMENT_ZONE_EDIT, zoneEditDefaults } from './treatmentZoneEditPage'
import { ZoneEditor } from './ZoneEditor'
import type { ZoneChoice } from './zoneEditing'

/** One area of the treatment that is being made or changed, and for how long it is treated. */
export function TreatmentZoneEditScreen({
  navigation,
  route,
}: NativeStackScreenProps<EditingRoutes, 'TREATMENT_ZONE_EDIT'>) {
  const treatment = useEditTreatmentStore(s => s.treatment)
  const content = useDeviceContent(FETCH_ALL_TREATMENT_ZONE_EDIT, 'TreatmentZoneEditScreen')
  const isReady = content.status === 'ready'
  // Until the content is ready, the defaults stand in. A common text of the same name wins over
  // one of the page, as it is spread later.
  const texts = withDefaults(
    isReady ? { ...content.page, ...content.entries.common } : {},
    zoneEditDefaults,
  )
  // Kept here, so that a failure of the page does not lose it
  const [changed, setChanged] = useState<ZoneChoice>()
  return (
    <ContentPage
      label="treatment-zone-edit"
      header={<PeltoHeader title={isReady ? texts.title : ''} left={<BackArrow />} />}
      content={content}
      busyLabel="treatment-zone-edit-busy"
      errorLabel="treatment-zone-edit-error"
    >
      {() =>
        treatment && (
          <ZoneEditor
            treatment={treatment}
            zoneIndex={route.params?.zoneIndex}
            texts={texts}
            changed={changed}
            onChange={setChanged}
            leave={() => {
              // An alert may be answered when this page is no longer in front, and then no step
              // back is taken.
              if (navigation.isFocused()) navigation.goBack()
            }}
          />
        )
      }
    </ContentPage>
  )
}
