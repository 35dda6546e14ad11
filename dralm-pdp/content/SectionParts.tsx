/*
 * Holds the pieces from which the sections build their insides: titled lines, rows with a picture
 * and wide banners. They accept content as the services send it, so missing lists and pictures are
 * dealt with here and callers can pass optional values straight on.
 */
import { ProductPicture } from '@qv/dralm-product-feed/card/ProductPicture'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { DRALM_Text } from '../look/DRALM_Text'
import type { PageStyles } from '../look/LookContext'
import { listOf } from './lists'

type Style = keyof PageStyles

/** A part of a section under its title; nothing without content */
export const Part = ({ title, texts, look }: { title: string; texts: unknown; look?: Style }) => {
  // Null entries and values that are no list are dropped before the title is drawn: ['a', null,
  // 'b'] gives two lines, while null or a bare string gives no part at all. An empty string still
  // counts as a line.
  const lines = listOf(texts as (string | null)[])
  return lines.length > 0 ? (
    <View style={styles.part}>
      <PartTitle>{title}</PartTitle>
      <Lines texts={lines} look={look} />
    </View>
  ) : null
}

export const PartTitle = ({ children, look }: { children: string; look?: Style }) => (
  <DRALM_Text level={3} text={children} look={look} style={styles.title} />
)

export const Lines = ({ texts, look }: { texts: unknown; look?: Style }) =>
  listOf(texts as (string | null)[]).map((text, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the lines keep their places
    <DRALM_Text key={index} text={text} look={look} />
  ))

/** A small picture with texts beside it */
export const PictureRow = ({
  uri,
  size,
  children,
}: {
  /**
   * Also sets the placeholder: with `size` 50 the picture is 50 by 50 and its icon 25.
   */
  uri: string | null | undefined
  size: number
  children: ReactNode
}) => (
  <View style={styles.row}>
    <ProductPicture
      uri={uri}
      iconSize={size / 2}
      label="section-picture"
      style={{ width: size, height: size }}
    />
    <View style={styles.beside}>{children}</View>
  </View>
)

/** A strip of a picture over the whole width */
export function Banner({ uri }: { uri: string | null | undefined }) {
  // Keeps the uri that failed and not just a flag, so a new uri gets its own attempt. Returning
  // null also frees the 100 points of height that a broken picture would leave blank.
  const [broken, setBroken] = useState<string>()
  if (!uri || uri === broken) return null
  return (
    <Image
      source={{ uri }}
      contentFit="cover"
      onError={() => setBroken(uri)}
      style={styles.banner}
    />
  )
}

const styles = StyleSheet.create({
  part: { gap: 6 },
  title: { fontFamily: fontFamily.semiBold, fontSize: 16, lineHeight: 22 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  beside: { flex: 1, gap: 4 },
  banner: { width: '100%', height: 100 },
})
