/*
 * Lays out a label beside a wrapping area of quiet buttons, one for each choice, and passes their
 * failures on to the caller.
 */
import { small } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet, Text, View } from 'react-native'
import { BenchButton } from './BenchButton'
import { benchStyles } from './benchStyles'

/**
 * Labels must differ within a row, since they also serve as React keys.
 */
export type Choice = { label: string; run: () => unknown; isChosen?: boolean }

type Props = {
  label: string
  choices: Choice[]
  onError: (message: string | undefined) => void
}

/** A question about the device with its possible answers. */
export function ChoiceRow({ label, choices, onError }: Props) {
  return (
    <View style={styles.row}>
      <Text style={[small, benchStyles.muted, styles.label]}>{label}</Text>
      <View style={[benchStyles.row, styles.choices]}>
        {choices.map(({ label: text, run, isChosen }) => (
          <BenchButton
            key={text}
            label={text}
            run={run}
            selected={isChosen}
            onError={onError}
            quiet
          />
        ))}
      </View>
    </View>
  )
}

/**
 * The label's line height equals the minimum height of a button, so it lines up with the first row
 * of them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  label: { width: 64, lineHeight: 36 },
  choices: { flex: 1 },
})
