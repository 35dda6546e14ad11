/*
 * Lets the user pick one of the phone's treatments and start, pause, resume or stop it on a
 * device. The choice is kept here as an id and resolved against the current treatment list on each
 * render; the resulting treatment is then handed down to the rows for screens and slots, so all of
 * them act on the same one. The run state comes from the engine's store and decides whether the
 * middle button pauses or resumes. Errors from every row go to the one onError of the parent.
 */
import type { Device } from '@qv/device-management-feature'
import { BLEDeviceService } from '@qv/device-management-feature/operations/BLEDeviceService'
import { getSlotColor } from '@qv/device-management-feature/treatments/getSlotColor'
import type { GlisaneTreatment } from '@qv/device-records/treatments/GlisaneTreatment'
import {
  useMyTreatmentStore,
  useOrvantaTreatmentStore,
} from '@qv/device-records/treatments/treatmentStores'
import { TreatmentState, useActiveTreatmentsStateStore } from '@qv/qde-engine'
import { useState } from 'react'
import { AchievementScreens } from './AchievementScreens'
import { ChoiceRow } from './ChoiceRow'
import { SlotOperations } from './SlotOperations'
import { TreatmentScreens } from './TreatmentScreens'

export type OperationsProps = {
  /** Its Bluetooth id */
  id: string
  device: Device
  onError: (message: string | undefined) => void
}

/** All that the phone knows, each once. */
function useTreatments(): GlisaneTreatment[] {
  // Read without a selector, so any change in this store renders the bench again.
  const ofMaker = useOrvantaTreatmentStore()
  const own = useMyTreatmentStore(s => s.myTreatments)
  const all = [
    ofMaker.orvantaDefaultTreatment,
    ofMaker.orvantaDefaultAccentTreatment,
    ...ofMaker.orvantaTreatments,
    ...own,
  ]
  // Keeps an entry only where it is the first with its id: for ids a, b, a the third is dropped,
  // because the search finds a at index 0. The maker's defaults come first in the list, so they
  // win over later duplicates and also lead the choices.
  return all.filter((it, index) => all.findIndex(other => other.id === it.id) === index)
}

export function TreatmentOperations({ id, device, onError }: OperationsProps) {
  const treatments = useTreatments()
  const [chosenId, choose] = useState<string>()
  const run = useActiveTreatmentsStateStore(s => s.treatmentStates.get(id))
  // Falls back to the first treatment before anything is chosen, and also when the chosen one is
  // no longer in the list.
  const chosen = treatments.find(it => it.id === chosenId) ?? treatments[0]
  // Has to stay below all hooks, since React needs the same hooks to run in the same order on
  // every render.
  if (!chosen) return null
  // Everything but Paused offers Pause, including a device with no run state at all.
  const pauseOrResume =
    run?.treatmentState === TreatmentState.Paused
      ? { label: 'Resume', run: () => BLEDeviceService.sendResumeTreatment(id) }
      : { label: 'Pause', run: () => BLEDeviceService.sendPauseTreatment(id) }
  return (
    <>
      <ChoiceRow
        label="Treatment"
        choices={treatments.map(it => ({
          label: it.name,
          run: () => choose(it.id),
          isChosen: it.id === chosen.id,
        }))}
        onError={onError}
      />
      <ChoiceRow
        label="Run"
        choices={[
          {
            label: 'Start',
            // Starting addresses the device by serial number, whereas pausing, resuming and
            // stopping use the Bluetooth id.
            run: () =>
              BLEDeviceService.sendStartTreatment(
                device.serialNumber,
                chosen,
                getSlotColor(device, chosen),
              ),
          },
          pauseOrResume,
          { label: 'Stop', run: () => BLEDeviceService.sendStopTreatment(id) },
        ]}
        onError={onError}
      />
      <TreatmentScreens device={device} chosen={chosen} onError={onError} />
      <AchievementScreens device={device} onError={onError} />
      <SlotOperations
        id={id}
        device={device}
        chosen={chosen}
        treatments={treatments}
        onError={onError}
      />
    </>
  )
}
