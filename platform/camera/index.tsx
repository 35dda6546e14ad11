/*
 * Shows the browser's camera in a video element and takes photos by drawing the current frame on a
 * canvas. Mounting opens the camera and unmounting stops its tracks. Both methods of the handle
 * use `drawPhoto`, which cuts and mirrors the frame as the view shows it; they differ in giving a
 * data address or a kept file.
 */
import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { keepForNow } from '../files/browserFiles'
import type { CameraProps } from './contract'

export type { CameraHandle, CameraProps, PhotoFile } from './contract'

/** Enough for a phone's screen */
const widest = 1080
const quality = 0.85

export function Camera({ ref, onReady, onFailure }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  useImperativeHandle(ref, () => ({
    takePhoto: async () => drawPhoto(video.current).toDataURL('image/jpeg', quality),
    async takePhotoFile() {
      const photo = drawPhoto(video.current)
      const { width, height } = photo
      return { path: keepForNow(await toFile(photo)), width, height }
    },
  }))
  // Calls the latest `onFailure` without being a dependency, so a new callback does not open the
  // camera again.
  const fail = useEffectEvent(onFailure)

  useEffect(() => {
    let stop: (() => void) | undefined
    let hasGone = false
    openCamera().then(
      stream => {
        stop = () => {
          for (const track of stream.getTracks()) track.stop()
        }
        // The browser may have asked the person for long.
        if (hasGone) stop()
        else if (video.current) video.current.srcObject = stream
      },
      error => {
        if (!hasGone) fail(String(error))
      },
    )
    return () => {
      // The flag serves a stream that is still to come, `stop` one that is already running.
      hasGone = true
      stop?.()
    }
  }, [])

  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      onLoadedData={onReady}
      style={{ width: '100%', height: '100%', objectFit: 'cover', transform: 'scaleX(-1)' }}
    />
  )
}

async function openCamera() {
  // Browsers have none on pages that did not come over a safe connection.
  if (!navigator.mediaDevices) throw new Error('This page may not use a camera')
  return navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'user', width: { ideal: 1280 }, height: { ideal: 960 } },
  })
}

/** What the view shows: the camera's picture may reach beyond its sides. */
function drawPhoto(video: HTMLVideoElement | null) {
  const photo = document.createElement('canvas')
  const pen = photo.getContext('2d')
  if (!video?.videoWidth || !pen) throw new Error('The camera shows no picture yet')
  const { videoWidth, videoHeight, clientWidth, clientHeight } = video
  // Video pixels for each pixel of the view, as `cover` scales it. A 1280 by 960 video in a 360 by
  // 720 view gives min(3.56, 1.33) = 1.33, so 480 by 960 is cut out, starting 400 from the left.
  const shown = Math.min(videoWidth / clientWidth, videoHeight / clientHeight)
  const width = shown * clientWidth
  const height = shown * clientHeight
  // Only ever shrinks: a cut 1440 wide gets 0.75, one 480 wide stays as it is.
  const scale = Math.min(1, widest / width)
  photo.width = scale * width
  photo.height = scale * height
  // Must follow the sizing above, which resets the canvas's transform. With x flipped, drawing
  // from `-photo.width` to 0 lands on the visible canvas.
  pen.scale(-1, 1)
  const [left, top] = [(videoWidth - width) / 2, (videoHeight - height) / 2]
  pen.drawImage(video, left, top, width, height, -photo.width, 0, photo.width, photo.height)
  return photo
}

const toFile = (photo: HTMLCanvasElement) =>
  new Promise<Blob>((resolve, reject) => {
    const give = (file: Blob | null) =>
      file ? resolve(file) : reject(new Error('The browser made no file of the photo'))
    photo.toBlob(give, 'image/jpeg', quality)
  })
