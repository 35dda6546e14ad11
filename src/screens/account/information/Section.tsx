import { colors, QVButton, textStyles } from '@qv/mobile-ui'
import { Heading } from '@qv/mobile-ui/base/Heading'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ErrorMessage } from './ErrorMessage'
import { texts } from './texts'

/** One message at a time, under the section whose save has failed. */
type SectionError = {
  error: string | undefined
  /** Without a text it takes the message away, under whichever section it stands. */
  setError: (message?: string) => void
}

/** What the page knows of a section that can be changed */
export type SectionState = SectionError & {
  /** Something was typed that nobody has saved. */
  setUnsaved: (isUnsaved: boolean) => void
}

type Props = Partial<SectionError> & {
  title: string
  children: ReactNode
  /** The section's button, which opens the fields and then saves them */
  edit?: { label: string; isEditing: boolean; press: () => void }
}

export function Section({ title, children, edit, error, setError }: Props) {
  function press() {
    setError?.()
    edit?.press()
  }
  return (
    <View style={styles.section}>
      <Heading level={3} style={styles.title}>
        {title}
      </Heading>
      <View style={!edit?.isEditing && styles.viewing}>
        <View style={styles.content}>{children}</View>
        {edit && (
          <QVButton
            btnText={edit.isEditing ? texts.save : texts.edit}
            variant={edit.isEditing ? 'contained' : 'outlined'}
            btnStyles={edit.isEditing ? styles.save : styles.edit}
            btnAccessibilityLabel={edit.label}
            onPress={press}
          />
        )}
      </View>
      <View style={styles.error}>
        {error && <ErrorMessage errorMessage={error} hideError={() => setError?.()} />}
      </View>
    </View>
  )
}

type ValueProps = {
  text: string | undefined
  /** Puts a grey line where the text will be */
  isReading?: boolean
}

/** What a section shows while it is not edited. */
export const Value = ({ text, isReading }: ValueProps) =>
  isReading && text === undefined ? (
    <View style={styles.unknown} />
  ) : (
    <Text style={styles.value}>{text}</Text>
  )

const styles = StyleSheet.create({
  section: {
    gap: 4,
    paddingTop: 18,
    paddingBottom: 6,
    borderTopWidth: 1,
    borderTopColor: colors.neutral40,
  },
  viewing: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  content: { flexGrow: 1, flexShrink: 1, gap: 4 },
  title: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  value: { minHeight: 22, ...textStyles.bodyLarge, color: colors.neutral70 },
  unknown: {
    width: '60%',
    height: 14,
    marginVertical: 4,
    borderRadius: 4,
    backgroundColor: colors.neutral30,
  },
  edit: { minHeight: 44, marginTop: -12, paddingVertical: 8, paddingHorizontal: 20 },
  save: { marginTop: 16 },
  /** Holds its place, so that a message moves nothing. */
  error: { minHeight: 24, justifyContent: 'center' },
})
