import type { ComponentRef, ReactNode, Ref } from 'react'
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '../tokens/colors'
import { textStyles } from '../tokens/typography'

/** What a form changes about the looks of its fields. */
export type FieldLook = {
  /** The whole field, with its label and its error */
  field?: StyleProp<ViewStyle>
  /** A box to tick, and the label beside it */
  row?: StyleProp<ViewStyle>
  label?: StyleProp<TextStyle>
  requiredMark?: StyleProp<TextStyle>
  optionalTag?: StyleProp<TextStyle>
  /** What is typed into or pressed, and the text in it */
  input?: StyleProp<TextStyle>
  error?: StyleProp<TextStyle>
}

type LabelProps = {
  label: string
  isRequired: boolean
  optionalTag?: string
  look?: FieldLook
}

export const FieldLabel = ({ label, isRequired, optionalTag, look }: LabelProps) => (
  <Text style={[styles.label, look?.label]}>
    {label}
    {isRequired && <Text style={[styles.requiredMark, look?.requiredMark]}>{'\u00a0*'}</Text>}
    {optionalTag && <Text style={look?.optionalTag}>{`\u00a0${optionalTag}`}</Text>}
  </Text>
)

type ErrorProps = { errorId: string; message: string | undefined; look?: FieldLook }

export const FieldError = ({ errorId, message, look }: ErrorProps) =>
  message ? (
    <Text id={errorId} style={[styles.error, look?.error]}>
      {message}
    </Text>
  ) : null

type Props = LabelProps &
  ErrorProps & {
    ref: Ref<ComponentRef<typeof View>>
    /** Where a title above the field says the same */
    hideLabel?: boolean
    /** Stands at the end of the label's line */
    action?: ReactNode
    children: ReactNode
  }

/** A field's label above it, and below it what is wrong with it. */
export const FieldFrame = ({ ref, hideLabel = false, action, children, ...props }: Props) => (
  <View ref={ref} style={props.look?.field}>
    {!hideLabel && (
      <View style={styles.line}>
        <FieldLabel {...props} />
        {action}
      </View>
    )}
    {children}
    <FieldError {...props} />
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1, marginVertical: 4, ...textStyles.bodyMedium, color: colors.neutral70 },
  requiredMark: { color: colors.errorMain },
  error: { marginTop: 4, ...textStyles.bodyMedium, color: colors.errorMain },
})
