/*
 * Draws one condition as a box beside a run of text parts, some of them links. No state is held
 * here: a press hands the opposite of `conditionValue` to `onCheck`, and the box changes when the
 * parent passes the new value back. `Part` chooses between link and plain text for each piece.
 */
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { StyleSheet, Text, View } from 'react-native'
import { accessibility } from '../accessibility'
import { CheckBox } from '../base/CheckBox'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import type { ConditionContent, TextPart } from './agreementContent'
import { TextLink } from './TextLink'
import type { ConditionChange } from './userAgreementStore'

type Props = {
  /** Its place in the list. */
  itemKey: number
  item: ConditionContent
  conditionValue: boolean
  onCheck: (change: ConditionChange) => void
  onAIModal: () => void
}

/** One condition with its box to tick. */
export function Condition({ itemKey, item, conditionValue, onCheck, onAIModal }: Props) {
  // An absent `required` counts as false and goes along with each change. The box is named by the
  // labels of all parts, joined with spaces, as the text beside it is a separate element.
  const { key = '', required = false, custom_text = [] } = item
  return (
    <View style={styles.row}>
      <CheckBox
        isTicked={conditionValue}
        accessibilityLabel={custom_text.map(({ label }) => label).join(' ')}
        onPress={() => onCheck({ key, required, state: !conditionValue })}
        {...accessibility(`agreement-condition-check-${itemKey}`)}
      />
      <Text style={styles.text} {...accessibility(`agreement-condition-text-${itemKey}`)}>
        {custom_text.map((part, index) => (
          <Part
            // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no other name and never move
            key={index}
            part={part}
            isFirst={index === 0}
            testId={kind => `condition-${itemKey}-${kind}-${index}`}
            onAIModal={onAIModal}
          />
        ))}
      </Text>
    </View>
  )
}

type PartProps = {
  part: TextPart
  isFirst: boolean
  /**
   * `Condition` fills in both indexes: a link that is the second part of the first condition gets
   * `condition-0-clickable-1`.
   */
  testId: (kind: 'clickable' | 'not-clickable') => string
  onAIModal: () => void
}

function Part({ part, isFirst, testId, onAIModal }: PartProps) {
  // An undefined label falls back to `ref`, so a bare reference still shows as a link. A part with
  // neither is dropped, even if `ismodal` is set.
  const { ref, ismodal, label = ref } = part
  if (!label) return null
  if (ref || ismodal) {
    // `ref` wins: a part that also has `ismodal` opens the web page and not the notice.
    const open = ref ? () => openWebPage(ref) : onAIModal
    return <TextLink label={label} onPress={open} testId={testId('clickable')} />
  }
  return <Text {...accessibility(testId('not-clickable'))}>{`${isFirst ? '' : ' '}${label} `}</Text>
}

/**
 * `flex: 1` gives the text the width that the box leaves, so that long conditions wrap beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 20 },
  text: { ...textStyles.bodyMedium, flex: 1, marginLeft: 12, color: colors.primaryBlack },
})
