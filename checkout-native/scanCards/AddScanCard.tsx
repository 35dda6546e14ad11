/*
 * Holds the fields and buttons for typing a scan card, while the state of the form lives in a hook
 * of its own. The caller runs `useScanCardForm` and hands its result in as `form`, so that it can
 * read the card, send it, and then either empty the form or keep it. Nothing is sent from here: a
 * press or the keyboard ends in `onAdd`.
 */
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useForm } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { ControlledTextInput, FormButton } from '../form'
import { useConfigStore } from '../services/configuration/configStore'
import { useStringsStore } from '../services/strings/stringsStore'

const noCard = { scanNumber: '', label: '' }

/** What is typed of a card. It is new until it was sent. */
export function useScanCardForm() {
  // `isDirty` compares the fields with the form's defaults, so each `reset` below also decides
  // what counts as new from then on.
  const { control, watch, reset, setFocus, formState } = useForm({ defaultValues: noCard })
  const typed = watch()
  return {
    control,
    setFocus,
    // Keyboards put a blank behind what they complete.
    card: { scanNumber: typed.scanNumber.trim(), label: typed.label.trim() },
    isNew: formState.isDirty,
    clear: () => reset(noCard),
    // The typed values become the defaults: the text stays, but `isNew` is false until somebody
    // edits it.
    keepForAnotherTry: () => reset(typed),
  }
}

type Props = {
  form: ReturnType<typeof useScanCardForm>
  isBusy: boolean
  onAdd: () => void
}

/** A card's number, and in some markets its owner */
export function AddScanCard({ form, isBusy, onAdd }: Props) {
  const { scanCardLabel, cardNumberTxt, cardNameTxt, clearTxt, applyTxt } = useStringsStore(
    s => s.scanCard,
  )
  // Until the configuration is there this is false, and the number stands alone.
  const hasName = useConfigStore(s => s.cart?.scanCardMkt === 'yesWithName')
  const done = useSharedText('done', 'Done')
  const { control, card, clear, setFocus } = form
  const add = () => {
    // The keyboard's key gets here even while the button is disabled, so an empty number is
    // stopped here too. Blanks alone are trimmed to nothing.
    if (card.scanNumber) onAdd()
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
              onPress={clear}
              testId="scan-card-clear"
            />
          </View>
        )}
        <View style={styles.button}>
          <FormButton
            outline
            label={applyTxt || done}
            disable={!card.scanNumber || isBusy}
            onPress={add}
            testId="scan-card-apply"
          />
        </View>
      </View>
    </>
  )
}

/**
 * With -14 on either side, neighbouring buttons overlap by 28, and the row's 14 makes up for it at
 * the outer edges.
 */
const styles = StyleSheet.create({
  // Each button brings the room at the page's sides, which is too much between two.
  buttons: { flexDirection: 'row', marginHorizontal: 14 },
  button: { flex: 1, marginHorizontal: -14 },
})
