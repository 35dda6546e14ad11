/*
 * Joins a tick box to one field of a form. `useField` gives the form's side, the box reports
 * presses and blurs to it, and its ref serves the callback that leads to the box.
 */
import { leadTo } from '@qv/platform/leadTo'
import { type ComponentRef, useRef } from 'react'
import type { FieldValues } from 'react-hook-form'
import { type Pressable, StyleSheet, View } from 'react-native'
import { CheckBox, type CheckBoxProps } from '../base/CheckBox'
import { FieldError, FieldLabel } from './FieldFrame'
import { type FieldProps, useField } from './useField'

type Props<Values extends FieldValues> = FieldProps<Values> &
  Omit<CheckBoxProps, 'ref' | 'isTicked' | 'onPress' | 'style'>

/** A box to tick, before its label. The form holds true or false. */
export function CheckField<Values extends FieldValues>({
  control,
  name,
  rules,
  defaultValue,
  label,
  optionalTag,
  look,
  ...box
}: Props<Values>) {
  const input = useRef<ComponentRef<typeof Pressable>>(null)
  const { field, frame, inputStyle, described } = useField(
    { control, name, rules, defaultValue, label, optionalTag, look },
    () => leadTo(input.current),
  )
  // `FieldFrame` would put the label above, so its parts are used singly: the outer View takes the
  // frame's ref, label and error take the rest.
  const { ref, ...shown } = frame
  // An unset value shows as unticked, and the first press makes it true.
  return (
    <View ref={ref} style={look?.field}>
      <View style={[styles.row, look?.row]}>
        <CheckBox
          ref={input}
          isTicked={Boolean(field.value)}
          onPress={() => field.onChange(!field.value)}
          onBlur={field.onBlur}
          style={inputStyle}
          {...described}
          {...box}
        />
        <FieldLabel {...shown} />
      </View>
      <FieldError {...shown} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
})
