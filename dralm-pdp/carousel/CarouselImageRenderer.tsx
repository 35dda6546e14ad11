/*
 * Shows one page of the carousel, as a film or as a still picture, decided from the address alone.
 * A film is mounted only while its page and its screen are both in view. When it fails, its
 * address is remembered and the page falls back to the picture component.
 */
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { Video } from '@qv/platform/video'
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'

/**
 * Matches anywhere in the address and minds the case: `a.mp4?x=1` is a film, `a.MP4` is not.
 */
export const isFilm = (address: string) => address.includes('.mp4')

type Props = {
  imageUrl: string
  title: string
  /** A film loads when it is reached, and ends when it is left. */
  isInView: boolean
}

/** A page of the carousel */
export function CarouselImageRenderer({ imageUrl, title, isInView }: Props) {
  // Holds the failed address instead of a flag, so a page that is given another address tries that
  // one afresh.
  const [broken, setBroken] = useState<string>()
  if (isFilm(imageUrl) && imageUrl !== broken)
    return (
      <View style={styles.film}>
        {isInView && (
          <Film address={imageUrl} title={title} onFailure={() => setBroken(imageUrl)} />
        )}
      </View>
    )
  // A failed film arrives here too, with no uri, because its address leads to no picture.
  return (
    <ProductPicture
      uri={imageUrl === broken ? undefined : imageUrl}
      alt={title}
      iconSize={120}
      label="product-image"
      style={styles.page}
    />
  )
}

function Film({
  address,
  title,
  onFailure,
}: {
  address: string
  title: string
  onFailure: () => void
}) {
  // Starts as true so that the spinner covers the player until it is ready; buffering then
  // switches it both ways.
  const [isBusy, setIsBusy] = useState(true)
  // It would go on behind another page.
  const isScreenInView = useIsScreenInView()
  // Unmounts the player instead of hiding it. It has to stay below the hooks, which must run on
  // each render.
  if (!isScreenInView) return null
  return (
    <>
      <Video
        startsPaused
        address={address}
        accessibilityLabel={title}
        onReady={() => setIsBusy(false)}
        onBuffering={setIsBusy}
        onFailure={onFailure}
      />
      {isBusy && (
        <View style={styles.busy}>
          <ActivityIndicator size="large" color="#FFFFFF" />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  page: { height: '100%', backgroundColor: '#FFFFFF' },
  film: { height: '100%', backgroundColor: '#c8c9c7' },
  busy: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
})
