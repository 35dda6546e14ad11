import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'

export type Tags = {
  /** The text of a sale that runs */
  saleLabel?: string
  /** The text of a bundle */
  bundleLabel?: string
  /** How much lower they stand */
  labelTop?: number
}

/** Over the pictures */
export const PDPtags = ({ saleLabel, bundleLabel, labelTop = 0 }: Tags) => (
  <View style={[styles.tags, { marginTop: labelTop }]}>
    {saleLabel !== undefined && <Text style={[styles.tag, styles.sale]}>{saleLabel}</Text>}
    {bundleLabel !== undefined && <Text style={[styles.tag, styles.bundle]}>{bundleLabel}</Text>}
  </View>
)

const styles = StyleSheet.create({
  tags: { flexDirection: 'row' },
  tag: {
    paddingHorizontal: 10,
    paddingVertical: 4,
    fontFamily: fontFamily.medium,
    fontSize: 12,
    lineHeight: 16,
    color: '#FFFFFF',
    textAlign: 'center',
  },
  sale: { backgroundColor: '#C81D1D' },
  bundle: { backgroundColor: '#252525' },
})
