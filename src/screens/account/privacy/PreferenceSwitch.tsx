import { colors, FailureMessage, SettingSwitch, textStyles } from '@qv/mobile-ui'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { useInHand } from '@qv/services/inHand'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSaving } from '../information/useSaving'

type Props = {
  /** Which choice it is, in any language */
  choice: string
  label: string
  /** For screen readers */
  name: string
  /** As the service holds it; undefined where that is not known */
  isOn: boolean | undefined
  save: (isOn: boolean) => Promise<void>
  /** Asks the service anew. */
  read: () => Promise<boolean | undefined>
  /** Shows what was saved. */
  keep: (isOn: boolean) => void
}

/** A choice at the account gateway. It moves once the gateway has taken it. */
export function PreferenceSwitch({ choice, label, name, isOn = false, save, read, keep }: Props) {
  const [isSaving, setSaving] = useState(false)
  const [error, setError] = useState<string>()
  const [wanted, setWanted] = useState(isOn)
  const saveInTurn = useSaving('privacy', setError, choice)
  const hasFailed = error !== undefined && isOn !== wanted
  const isInView = useIsScreenInView()
  useInHand(hasFailed && isInView)

  async function change(next: boolean) {
    // The second press of a double one is no choice.
    if (isSaving) return
    setSaving(true)
    setWanted(next)
    const isSaved = await saveInTurn({
      send: () => save(next),
      isSaved: async () => (await read()) === next,
      log: failure => Logger.error('A privacy setting was not saved', 'Privacy', failure),
      retry: () => void change(next),
    })
    setSaving(false)
    if (isSaved) keep(next)
  }

  return (
    <>
      <View style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <SettingSwitch
          aria-label={name}
          value={isOn}
          disabled={isSaving}
          onValueChange={() => void change(!isOn)}
        />
      </View>
      {hasFailed && <FailureMessage />}
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  label: { width: '75%', ...textStyles.bodyMedium, color: colors.primaryBlack },
})
