import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { fontFamily, textStyles } from '@qv/mobile-ui/tokens/typography'
import type { ReactNode } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'

type Props = {
  title: string | null | undefined
  /** Says how the section stands */
  mark: ReactNode
  icon: ReactNode
  /** Whether it is the section that is summed up */
  isOwn: boolean
  isLast: boolean
  color: ColorValue
  /** The test identifiers of the line and of its title */
  identity?: object
  titleIdentity?: object
}

/** A section in the list at the end of another. A thread joins the marks of all. */
export const SummaryLine = ({
  title,
  mark,
  icon,
  isOwn,
  isLast,
  color,
  identity,
  titleIdentity,
}: Props) => (
  <View accessible role="listitem" {...identity}>
    <View style={styles.row}>
      <View style={styles.mark}>{mark}</View>
      {icon}
      <ContentText style={[styles.title, isOwn && styles.ownTitle, { color }]} {...titleIdentity}>
        {title}
      </ContentText>
    </View>
    {!isLast && <View style={styles.thread} />}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 40 },
  mark: { width: 32, alignItems: 'center' },
  title: { ...textStyles.bodyMedium, flex: 1 },
  ownTitle: { fontFamily: fontFamily.bold },
  thread: { width: 1, height: 16, marginLeft: 15.5, backgroundColor: colors.neutral500 },
})
