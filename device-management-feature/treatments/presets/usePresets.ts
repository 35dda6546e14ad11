import { sameId } from '@qv/device-records/sameId'
import { useMyTreatmentStore } from '@qv/device-records/treatments/treatmentStores'
import { useMemo, useState } from 'react'
import { useDeviceTreatmentSlotStore } from '../../devices/treatmentSlotStore'
import { isDeleted } from './deletedPresets'
import { createPresets } from './devicePresets'
import type { PresetRoutes } from './presetRoutes'

/**
 * What a person chooses for their device, with the treatments as they are by now: another phone may
 * have changed or deleted some since the page has opened.
 */
export function usePresets(params: PresetRoutes['DEVICE_PRESETS_MANAGEMENT']) {
  const mine = useMyTreatmentStore(s => s.myTreatments)
  const [chosen, setPresets] = useState(() =>
    createPresets(params, useDeviceTreatmentSlotStore.getState().deviceTreatmentSlots, mine),
  )
  const presets = useMemo(
    () =>
      chosen
        .filter(({ treatment }) => !isDeleted(treatment.id))
        .map(preset => ({
          ...preset,
          treatment: mine.find(it => sameId(it.id, preset.treatment.id)) ?? preset.treatment,
        })),
    [chosen, mine],
  )
  return [presets, setPresets] as const
}
