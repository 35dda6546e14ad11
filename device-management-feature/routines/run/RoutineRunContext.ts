import type { Device } from '@qv/device-records/devices/Device'
import type { DeviceColors } from '@qv/device-records/palette/deviceColors'
import type { Routine, RoutineStep } from '@qv/device-records/routines/Routine'
import type { CorvessaArea } from '@qv/device-records/routines/referenceRecords'
import { useOrvantaCorvessaRoutineStore } from '@qv/device-records/routines/routineStores'
import { createContext, useContext } from 'react'
import { useStore } from 'zustand'
import type { ManualRoutineRunContent } from './manualRoutineRunPage'
import type { OpenRoutineRun } from './openRoutineRun'
import type { RoutineRunContent } from './routineRunPage'
import type { RoutineSound } from './useRoutineSound'

type RoutineRunPage = {
  run: OpenRoutineRun
  device: Device
  routine: Routine
  isManual: boolean
  look: DeviceColors
  texts: RoutineRunContent
  manualTexts: ManualRoutineRunContent
  sound: RoutineSound
  /** Which part of a running step is explained; it goes on with the next step. */
  tour: { place?: number; go: (place: number | undefined) => void }
  insights: { areOpen: boolean; open: () => void; close: () => void }
}

/** What all parts of a routine's run draw from */
export const RoutineRunContext = createContext<RoutineRunPage | undefined>(undefined)

export function useRoutineRunPage(): RoutineRunPage {
  const page = useContext(RoutineRunContext)
  if (!page) throw new Error('This is a part of the run of a routine')
  return page
}

export type RunStepEntry = {
  routineStep: RoutineStep
  /** Among the steps that have a duration, from 0 on */
  stepNumber: number
  area: CorvessaArea
}

/** The step that runs, and those that follow it; steps whose area nobody describes are left out. */
export function useRunSteps() {
  const { run } = useRoutineRunPage()
  const active = useStore(run.view, s => s.activeStepIndex)
  const areas = useOrvantaCorvessaRoutineStore(s => s.orvantaAreas)
  const entries = run.steps.slice(active).flatMap<RunStepEntry>((routineStep, index) => {
    const area = areas.find(it => it.type === routineStep.areaType)
    return area ? { routineStep, stepNumber: active + index, area } : []
  })
  const [currentStep, nextStep, ...upcomingSteps] = entries
  return { currentStep, nextStep, upcomingSteps }
}
