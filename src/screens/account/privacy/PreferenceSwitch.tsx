import { colors, FailureMessage, SettingSwitch, textStyles } from '@qv/mobile-ui'
import { lastingPanels } from '@qv/mobile-ui/alerts/lastingPanels'
import { hadNoAnswer } from '@qv/services/http/ServiceError'
import { takeInHand, useInHand } from '@qv/services/inHand'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { NotSavedAlert } from '../information/NotSavedAlert'
import { texts } from '../information/texts'

type Props = {
  label: string
  /** For screen readers */
  name: string
  /** As the service holds it; undefined where that is not known */
  isOn: boolean | undefined
  save: (isOn: boolean) => Promise<void>
}

/** A choice at the account gateway. It moves once the gateway has taken it; who has left learns if it has not. */
export function PreferenceSwitch({ label, name, isOn = false, save }: Props) {
  const [saving, setSaving] = useState<'none' | 'running' | 'failed'>('none')
  const [wanted, setWanted] = useState(isOn)
  const hasFailed = saving === 'failed' && isOn !== wanted
  useInHand(hasFailed)
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  async function change() {
    // Two writes at once could arrive in the other order.
    if (saving === 'running') return
    // Those of now: they go with their person.
    const { show } = lastingPanels()
    const letGo = takeInHand()
    setSaving('running')
    setWanted(!isOn)
    try {
      await save(!isOn)
      setSaving('none')
    } catch (error) {
      Logger.error('A privacy setting was not saved', 'Privacy', error)
      setSaving('failed')
      const message = texts[hadNoAnswer(error) ? 'accountChangeNotKnown' : 'accountChangeNotSaved']
      if (!isOpen.current)
        show(answer => <NotSavedAlert section="privacy" message={message} onClose={answer()} />)
    }
    letGo()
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
