import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { fileAddress } from '@qv/platform/files/paths'
import { showNativeAlert } from '@qv/platform/nativeAlert'
import { sharePicture } from '@qv/platform/share'
import { captureView } from '@qv/platform/viewCapture'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useInHand } from '@qv/services/inHand'
import { inTime } from '@qv/services/inTime'
import { useNavigation } from '@react-navigation/native'
import { type ComponentRef, useRef, useState } from 'react'
import type { View } from 'react-native'
import { logFailure } from '../selfies/logFailure'
import { discardPicture } from '../selfies/selfieFiles'
import { component } from './comparisonPage'

/** In milliseconds */
export const flashMs = 1000
/** The sheet comes once the flash has gone. */
const sheetMs = flashMs + 9
/** Until the view is drawn as it is to be shared */
const drawingMs = 100

const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms))

async function capture(view: ComponentRef<typeof View> | null) {
  await pause(drawingMs)
  if (!view) throw new Error('There is nothing to share')
  const picture = captureView(view)
  try {
    return await inTime(picture)
  } catch (error) {
    // One that comes late is of no use.
    picture.then(discardPicture, () => {})
    throw error
  }
}

/** The picture that was shared last, which another app may still be reading */
let lastShared: string | undefined

/** Opens the phone's sheet. The picture stays until the next one, or the app's next start. */
async function handOver(title: string, picture: string) {
  if (lastShared) void discardPicture(lastShared)
  lastShared = picture
  await sharePicture({ title, address: fileAddress(picture) })
}

/**
 * Makes a picture of the view with the `region`, and hands it to the phone's sheet for sharing. The
 * view is drawn for it while `step` is "capture".
 */
export function useSharedPicture(title: string) {
  const navigation = useNavigation()
  const failure = useSharedText(
    'pictureNotShared',
    'The picture could not be shared. Please try again.',
  )
  const region = useRef<ComponentRef<typeof View>>(null)
  const [step, setStep] = useState<'none' | 'capture' | 'sheet'>('none')
  useInHand(step !== 'none')
  // For a page that a push opens, an iPhone closes its sheet, and need not say so.
  const isCovered = !useIsScreenInView()
  if (isCovered && step === 'sheet') setStep('none')

  /** The person may have left meanwhile, or another page may have come up. */
  const isInView = () => region.current !== null && navigation.isFocused()

  async function share() {
    setStep('capture')
    try {
      const [picture] = await Promise.allSettled([capture(region.current), pause(sheetMs)])
      if (picture.status === 'rejected') throw picture.reason
      if (!isInView()) return void discardPicture(picture.value)
      setStep('sheet')
      await handOver(title, picture.value)
    } catch (error) {
      logFailure('The comparison was not shared', component, error)
      if (isInView()) showNativeAlert('', failure)
    } finally {
      setStep('none')
    }
  }
  return { region, step, share }
}
