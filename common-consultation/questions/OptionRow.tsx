/*
 * Draws one option of a question as a row that can be pressed: what the caller puts before the
 * texts, the option's text and subtext, what it puts after them, and a mark at the end. The row
 * keeps no state. Whether it is chosen or refused comes in as props and a press goes out through
 * onPress, so its look changes when the caller renders it again with the new answers.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import type { ReactNode } from 'react'
import { type ColorValue, Pressable, StyleSheet, View } from 'react-native'
import type { ConsultationOption } from '../answers/ConsultationQuestion'
import { ChoiceMark } from './ChoiceMark'

type Props = {
  option: ConsultationOption
  isSingle: boolean
  isChosen: boolean
  /** As many as possible are chosen already. */
  isRefused: boolean
  onPress: () => void
  /** Behind it while it is chosen */
  color?: ColorValue
  markColor?: ColorValue
  /** The test identifier of each part */
  nameOf: (part: 'option' | 'text' | 'subtext' | 'check') => string
  before?: ReactNode
  after?: ReactNode
}

/** Behind an answer to a question about the person */
export const chosenColor = '#ABE4F2'

/** Something to choose: the whole row takes the touch. */
export function OptionRow({
  option,
  isSingle,
  isChosen,
  isRefused,
  onPress,
  color,
  markColor,
  nameOf,
  before,
  after,
}: Props) {
  // Nobody can choose what they cannot read.
  if (!option.text) return null
  // A refused row is disabled and takes no press at all. An option that is chosen must therefore
  // not come in as refused, or it could not be taken back once the limit is reached.
  return (
    <Pressable
      accessibilityRole={isSingle ? 'radio' : 'checkbox'}
      aria-checked={isChosen}
      disabled={isRefused}
      onPress={onPress}
      style={[optionStyles.row, isChosen && [optionStyles.chosen, { backgroundColor: color }]]}
      {...accessibility(nameOf('option'))}
    >
      {before}
      <View style={[styles.texts, isRefused && optionStyles.refused]}>
        <ContentText style={optionStyles.text} {...accessibility(nameOf('text'))}>
          {option.text}
        </ContentText>
        <ContentText style={styles.subtext} {...accessibility(nameOf('subtext'))}>
          {option.subtext}
        </ContentText>
      </View>
      {after}
      <ChoiceMark
        isSingle={isSingle}
        isChosen={isChosen}
        color={markColor}
        {...(isSingle ? {} : accessibility(nameOf('check')))}
      />
    </Pressable>
  )
}

/**
 * A later style in a list wins over an earlier one, so these must come after row to replace its
 * border colour. The height is a minimum: a long text makes the row grow instead of being cut off.
 */
export const optionStyles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.neutral40,
    backgroundColor: colors.white,
  },
  chosen: { borderColor: colors.primaryBlack },
  /** Where what was typed is the answer */
  typed: { borderColor: colors.primaryBlack, backgroundColor: chosenColor },
  text: { ...textStyles.bodyXLarge, color: colors.primaryBlack },
  refused: { opacity: 0.5 },
})

const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  subtext: { ...textStyles.bodyMedium, color: colors.neutral70 },
})
