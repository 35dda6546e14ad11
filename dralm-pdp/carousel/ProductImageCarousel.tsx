import { Pager } from '@qv/mobile-ui/pager/Pager'
import { useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { CarouselImageRenderer, isFilm } from './CarouselImageRenderer'
import { CarouselIndicators } from './CarouselIndicators'
import { PDPtags, type Tags } from './PDPtags'

const height = 300

/** Other files are no pictures of a product. */
const isPhoto = (address: string) => /\.(png|jpe?g|bmp|gif|webp)(\?|$)/i.test(address)

type Props = Tags & {
  /** Addresses of pictures and films */
  images: string[]
  /** What they show, for those who do not see them */
  title: string
}

/** A product's pictures and films side by side; without any, the sign of a bottle. */
export function ProductImageCarousel({ images, title, ...tags }: Props) {
  const [page, setPage] = useState(0)
  const [position] = useState(() => new Animated.Value(0))
  const shown = images.filter(address => isPhoto(address) || isFilm(address))
  const pages = shown.length > 0 ? shown : ['']
  return (
    <View>
      <View style={{ height }}>
        <Pager
          count={pages.length}
          page={page}
          height={height}
          onTurn={setPage}
          onMove={to => position.setValue(to)}
          renderPage={index => (
            <CarouselImageRenderer
              imageUrl={pages[index] ?? ''}
              title={title}
              isInView={index === page}
            />
          )}
          label="product-images"
        />
      </View>
      <View style={styles.tags}>
        <PDPtags {...tags} />
      </View>
      <CarouselIndicators imageCount={pages.length} page={page} position={position} />
    </View>
  )
}

const styles = StyleSheet.create({
  tags: { position: 'absolute', top: 60, left: 15, pointerEvents: 'none' },
})
