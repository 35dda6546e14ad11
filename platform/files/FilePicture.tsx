import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { readFile } from './browserFiles'
import type { FilePictureProps } from './contract'

/** The browser shows files of its own by addresses that it makes for the time of their use. */
export function FilePicture({ address, isCaptured, ...props }: FilePictureProps) {
  const isFile = address.startsWith('/') || address.startsWith('file:')
  const [shown, setShown] = useState<{ address: string; uri: string }>()

  useEffect(() => {
    if (!isFile) return
    let uri = ''
    let isWanted = true
    const show = (content: Blob | undefined) => {
      if (!isWanted || !content) return
      uri = URL.createObjectURL(content)
      setShown({ address, uri })
    }
    // Without a picture its place stays empty, as on a phone.
    readFile(address).then(show, () => {})
    return () => {
      isWanted = false
      if (uri) URL.revokeObjectURL(uri)
    }
  }, [address, isFile])

  const fileUri = shown?.address === address ? shown.uri : undefined
  const uri = isFile ? fileUri : address
  return <Image source={uri ? { uri } : null} {...props} />
}
