import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import type { CameraProps } from './contract'

export type { CameraHandle, CameraProps } from './contract'

/** Enough for a phone's screen */
const widest = 1080

export function Camera({ ref, onReady, onFailure }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null)
  useImperativeHandle(ref, () => ({ takePhoto: async () => takePhoto(video.current) }))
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

function takePhoto(video: HTMLVideoElement | null) {
  const canvas = document.createElement('canvas')
  const pen = canvas.getContext('2d')
  if (!video?.videoWidth || !pen) throw new Error('The camera shows no picture yet')
  const scale = Math.min(1, widest / video.videoWidth)
  canvas.width = video.videoWidth * scale
  canvas.height = video.videoHeight * scale
  pen.scale(-1, 1)
  pen.drawImage(video, 0, 0, -canvas.width, canvas.height)
  return canvas.toDataURL('image/jpeg', 0.85)
}
