/*
 * Draws a bar 60 points high with a slot on each side of a centred title. The sides weigh 0.5 each
 * and the middle 1, so a bar 360 wide is split into 90, 180 and 90, and the title stays centred
 * even when a slot is empty. The bar takes up room in the page unless it is laid over it.
 */
import { phone } from '@qv/platform/phone'
import type { ReactNode } from 'react'
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native'
import { accessibility } from '../accessibility'
import { Heading } from '../base/Heading'
import { colors } from '../tokens/colors'
import { fontFamily } from '../tokens/typography'

type Props = {
  left?: ReactNode
  title?: string
  right?: ReactNode
  /**
   * Applied after the bar's own title style, so it wins where both set a value.
   */
  textStyle?: StyleProp<TextStyle>
  backgroundColor?: ColorValue
  /** Lays the bar over the screen instead of in its flow */
  superImposed?: boolean
  /**
   * Replaces `pelto-header` on the bar as a whole; the identifiers of its parts stay the same.
   */
  accessibilityLabel?: string
}

export const PeltoHeader = ({
  left,
  title,
  right,
  textStyle,
  backgroundColor = colors.white,
  superImposed = false,
  accessibilityLabel,
}: Props) => (
  <View
    style={[
      styles.bar,
      { backgroundColor },
      superImposed && [styles.floating, { top: phone.platform === 'android' ? 0 : 40 }],
    ]}
    {...accessibility(accessibilityLabel || 'pelto-header')}
  >
    <View style={styles.side} {...accessibility('pelto-header-left')}>
      {left}
    </View>
    <View style={styles.middle}>
      <Heading
        level={1}
        numberOfLines={2}
        style={[styles.title, textStyle]}
        {...accessibility('pelto-header-title')}
      >
        {title}
      </Heading>
    </View>
    <View style={[styles.side, styles.right]} {...accessibility('pelto-header-right')}>
      {right}
    </View>
  </View>
)

/**
 * Two title lines of 20 fit into the height of 60. `floating` has no `top`, as that depends on the
 * platform: 0 on Android, 40 elsewhere.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', width: '100%', height: 60 },
  floating: { position: 'absolute', left: 0, zIndex: 100 },
  side: { flex: 0.5, height: 60, flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: {
    fontFamily: fontFamily.medium,
    fontSize: 16,
    lineHeight: 20,
    fontWeight: '500',
    fontStyle: 'normal',
    textAlign: 'center',
    textAlignVertical: 'center',
  },
})
