/*
 * Splits a list of routines into one section for each kind, by comparing their types. A kind
 * without routines keeps its section, which then shows the empty message, and a routine of some
 * other type is not shown.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { CorvessaRoutineType } from '@qv/device-records/routines/CorvessaRoutineType'
import type { Routine } from '@qv/device-records/routines/Routine'
import { RoutineSection } from './RoutineSection'
import type { LibraryTexts } from './routineLibraryPage'
import type { useLibraryActions } from './useLibraryActions'

/**
 * The order here is the order on the page. `as const` keeps the names literal, so that
 * `${kind}_title` is checked against the fields of the texts.
 */
const kinds = ['restore', 'revitalize', 'recover'] as const

type Props = {
  device: Device
  routines: Routine[]
  /** Says under each heading what such routines are for. */
  isDescribed?: boolean
  actions: ReturnType<typeof useLibraryActions>
  texts: LibraryTexts
}

/** Routines by what they are good for. */
export const RoutineKinds = ({ routines, isDescribed = false, texts, ...section }: Props) =>
  kinds.map(kind => (
    <RoutineSection
      key={kind}
      type={CorvessaRoutineType[kind]}
      title={texts[`${kind}_title`]}
      description={isDescribed ? texts[`${kind}_description`] : undefined}
      routines={routines.filter(it => it.type === CorvessaRoutineType[kind])}
      texts={texts}
      {...section}
    />
  ))
