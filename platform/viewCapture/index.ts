/*
 * Paints a view's DOM element onto a canvas and keeps the result as a JPEG, loading the painter on
 * the first call.
 */
import { keepForNow } from '../files/browserFiles'
import type { CaptureView } from './contract'

/** The library is large, and only who shares something needs it. */
const loadPainter = async () => (await import('html2canvas-pro')).default

export const captureView: CaptureView = async view => {
  const paint = await loadPainter()
  // Pictures of other origins must come with CORS, or the browser would refuse to export the
  // canvas.
  const canvas = await paint(view as unknown as HTMLElement, { useCORS: true, logging: false })
  const picture = await new Promise<Blob | null>(resolve => {
    canvas.toBlob(resolve, 'image/jpeg', 1)
  })
  if (!picture) throw new Error('The browser could not draw the view')
  return keepForNow(picture)
}
