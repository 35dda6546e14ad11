/*
 * Gives the library screens their header, their busy and error states and the data they all need.
 * It looks up the stored device for the one in the route, fetches the page's content and makes the
 * texts from it. Then it calls its child function with device, texts and fromLumbra, but only once
 * both device and texts are there.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useRoutineReference } from '@qv/device-records/routines/useRoutineReference'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import { type ReactNode, useMemo } from 'react'
import { useStoredDevice } from '../../devices/useStoredDevice'
import { useDevicesInstead } from '../../navigation/useDevicesInstead'
import { useDeviceContent } from '../../page/useDeviceContent'
import type { RoutineRoutes } from '../routineRoutes'
import {
  FETCH_ALL_CORVESSA_ROUTINE_MANAGEMENT,
  type LibraryTexts,
  libraryDefaults,
  libraryTexts,
} from './routineLibraryPage'

type Library = { device: Device; fromLumbra: boolean; texts: LibraryTexts }

type Props = {
  /** The page's test identifier; those of its states begin with it. */
  label: string
  /** The name of the screen's file, for the log */
  screen: string
  /** Of its route; a link brings none. */
  params?: RoutineRoutes['CORVESSA_ROUTINE_MANAGEMENT']
  /**
   * A function rather than elements, so that the screens can rely on a device and texts that are
   * present.
   */
  children: (library: Library) => ReactNode
}

/** The frame of the pages that list routines for the body. */
export function LibraryPage({ label, screen, params, children }: Props) {
  // A link brings no params, so there may be no device. The next line then reports that to
  // useDevicesInstead, and the body draws nothing.
  const device = useStoredDevice(params?.device)
  useDevicesInstead(!device)
  useRoutineReference()
  const content = useDeviceContent(FETCH_ALL_CORVESSA_ROUTINE_MANAGEMENT, screen)
  const entries = content.status === 'ready' ? content.entries : undefined
  // Keeps the same object from render to render while the entries stay the same. Discover uses it
  // as a dependency of its own memo.
  const texts = useMemo(() => entries && libraryTexts(entries), [entries])
  return (
    <ContentPage
      label={label}
      header={
        <PeltoHeader
          title={content.page && (content.page.title || libraryDefaults.title)}
          left={<BackArrow />}
          right={<AccountAndCart />}
        />
      }
      content={content}
      busyLabel={`${label}-busy`}
      errorLabel={`${label}-error`}
    >
      {() =>
        device && texts && children({ device, fromLumbra: params?.fromLumbra ?? false, texts })
      }
    </ContentPage>
  )
}
