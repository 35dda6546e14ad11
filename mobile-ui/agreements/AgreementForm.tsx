/*
 * Lays out an agreement's title, description and conditions, with the button to go on. It keeps no
 * state: the parent tells through `isTicked` which boxes are ticked, learns of a press through
 * `onCheck` and decides when the button is disabled. The `id` does more than name elements for
 * tests, as it also settles whether the button scrolls with the text or stays below it.
 */
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { accessibility } from '../accessibility'
import { ContentText } from '../base/ContentText'
import { Heading } from '../base/Heading'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'
import type { AgreementContent } from './agreementContent'
import { Condition } from './Condition'
import type { ConditionChange } from './userAgreementStore'

type Props = {
  /** Begins the test identifiers. */
  id: 'agreement' | 'pelto-agreement'
  content: AgreementContent
  /**
   * Asked at each render with a condition's key, so the parent has to render again after a change
   * for the box to follow.
   */
  isTicked: (key: string) => boolean
  /**
   * Gets the state that the box is to take on, not the one it has.
   */
  onCheck: (change: ConditionChange) => void
  onAIModal: () => void
  /**
   * Left out, it counts as false, and the button can be pressed whatever is ticked;
   * `PeltoAgreement` uses the form in this way.
   */
  disabled?: boolean
  onContinue: () => void
}

/** An agreement's text and its conditions, with the button that accepts them. */
export function AgreementForm({
  id,
  content,
  isTicked,
  onCheck,
  onAIModal,
  disabled = false,
  onContinue,
}: Props) {
  const { terms_title, description, condition = [], continue_button_label } = content
  // Built once and placed in one of two spots below, so both kinds of sheet share the same button.
  // An empty label from the content gives "Continue" as well.
  const button = (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={disabled}
      onPress={onContinue}
      style={[styles.button, disabled && styles.disabled]}
      {...accessibility(`${id}-modal-continue-btn`)}
    >
      <Text style={[styles.label, disabled && styles.disabledLabel]}>
        {continue_button_label || 'Continue'}
      </Text>
    </TouchableOpacity>
  )
  // The sheet with the app's own terms has no close button, so this one must always be in view.
  const staysInSight = id === 'pelto-agreement'
  // `itemKey` is the place in the full list, so a condition skipped for want of a key leaves a gap
  // in the test identifiers: with the second of three skipped, the boxes end in 0 and 2.
  return (
    <>
      <ScrollView style={styles.scroller} contentContainerStyle={styles.content}>
        <Heading style={styles.title} {...accessibility(`${id}-modal-title`)}>
          {terms_title}
        </Heading>
        <ContentText style={styles.description} {...accessibility(`${id}-modal-description`)}>
          {description}
        </ContentText>
        {condition.map(
          (item, index) =>
            // Without a key there is nothing to agree to.
            item.key && (
              <Condition
                key={item.key}
                itemKey={index}
                item={item}
                conditionValue={isTicked(item.key)}
                onCheck={onCheck}
                onAIModal={onAIModal}
              />
            ),
        )}
        {!staysInSight && <View style={styles.inText}>{button}</View>}
      </ScrollView>
      {staysInSight && <View style={styles.footer}>{button}</View>}
    </>
  )
}

/**
 * The scroller shrinks when the sheet reaches its greatest height, while the footer outside it
 * keeps its own. With `flexGrow: 0` a short agreement does not stretch the sheet.
 */
const styles = StyleSheet.create({
  scroller: { flexGrow: 0, flexShrink: 1 },
  content: { paddingHorizontal: 24, paddingBottom: 12 },
  inText: { marginTop: 28, marginBottom: 12 },
  footer: { paddingTop: 12, paddingHorizontal: 24, paddingBottom: 24 },
  title: { ...textStyles.labelLarge, color: colors.primaryBlack },
  description: { ...textStyles.bodyMedium, marginTop: 12, color: colors.primaryBlack },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: colors.primaryBlack,
  },
  disabled: { backgroundColor: colors.neutral400 },
  label: { ...textStyles.button, color: colors.white },
  disabledLabel: { color: colors.neutral700 },
})
