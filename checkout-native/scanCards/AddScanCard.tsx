import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useForm } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { ControlledTextInput, FormButton } from '../form'
import type { ScanCard } from '../services/cart/Cart'
import { useConfigStore } from '../services/configuration/configStore'
import { useStringsStore } from '../services/strings/stringsStore'

type Props = {
  isBusy: boolean
  /** Empties the fields when the card needs no other try. */
  onAdd: (card: ScanCard, clearInputs: () => void) => void
}

/** A card's number, and in some markets its owner */
export function AddScanCard({ isBusy, onAdd }: Props) {
  const { scanCardLabel, cardNumberTxt, cardNameTxt, clearTxt, applyTxt } = useStringsStore(
    s => s.scanCard,
  )
  const hasName = useConfigStore(s => s.cart?.scanCardMkt === 'yesWithName')
  const done = useSharedText('done', 'Done')
  const { control, watch, reset, setFocus } = useForm({
    defaultValues: { scanNumber: '', label: '' },
  })
  // Keyboards put a blank behind what they complete.
  const scanNumber = watch('scanNumber').trim()
  const label = watch('label').trim()
  const add = () => {
    if (scanNumber) onAdd({ scanNumber, label }, reset)
  }
  return (
    <>
      <ControlledTextInput
        control={control}
        name="scanNumber"
        label={cardNumberTxt || scanCardLabel || ''}
        autoCapitalize="none"
        autoComplete="off"
        readOnly={isBusy}
        returnKeyType={hasName ? 'next' : 'done'}
        submitBehavior={hasName ? 'submit' : 'blurAndSubmit'}
        onSubmitEditing={() => (hasName ? setFocus('label') : add())}
        {...accessibility('scan-card-number')}
      />
      {hasName && (
        <ControlledTextInput
          control={control}
          name="label"
          label={cardNameTxt ?? ''}
          autoCapitalize="words"
          readOnly={isBusy}
          returnKeyType="done"
          onSubmitEditing={add}
          {...accessibility('scan-card-name')}
        />
      )}
      <View style={styles.buttons}>
        {/* An empty field needs no word for it. */}
        {clearTxt && (
          <View style={styles.button}>
            <FormButton
              color="white"
              outline
              label={clearTxt}
              onPress={() => reset()}
              testId="scan-card-clear"
            />
          </View>
        )}
        <View style={styles.button}>
          <FormButton
            outline
            label={applyTxt || done}
            disable={!scanNumber || isBusy}
            onPress={add}
            testId="scan-card-apply"
          />
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  // Each button brings the room at the page's sides, which is too much between two.
  buttons: { flexDirection: 'row', marginHorizontal: 14 },
  button: { flex: 1, marginHorizontal: -14 },
})
