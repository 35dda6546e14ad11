import { colors, FailureMessage, SettingSwitch, textStyles } from '@qv/mobile-ui'
import { Logger } from '@qv/services/logging/Logger'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'

type Props = {
  label: string
  /** For screen readers */
  name: string
  /** As the service holds it; undefined where that is not known */
  isOn: boolean | undefined
  save: (isOn: boolean) => Promise<void>
}

/** A choice at the account gateway. It moves once the gateway has taken it. */
export function PreferenceSwitch({ label, name, isOn = false, save }: Props) {
  const [saving, setSaving] = useState<'none' | 'running' | 'failed'>('none')
  const [wanted, setWanted] = useState(isOn)

  async function change() {
    // Two writes at once could arrive in the other order.
    if (saving === 'running') return
    setSaving('running')
    setWanted(!isOn)
    try {
      await save(!isOn)
      setSaving('none')
    } catch (error) {
      Logger.error('A privacy setting was not saved', 'Privacy', error)
      setSaving('failed')
    }
  }

  return (
    <>
      <View style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <SettingSwitch
          aria-label={name}
          value={isOn}
          disabled={saving === 'running'}
          onValueChange={change}
        />
      </View>
      {saving === 'failed' && isOn !== wanted && <FailureMessage />}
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
