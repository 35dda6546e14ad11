/*
 * Holds the style sheets of the checkout's forms and buttons, and bundles some of them into looks
 * for the kit's fields. The long and the locked look copy the normal one and replace only its
 * input style, so a change to the label or error style reaches all three. In each array the later
 * style wins.
 */
import type { FieldLook } from '@qv/mobile-ui/form/FieldFrame'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { StyleSheet } from 'react-native'
import { themes } from '../look/theme'

const { colors } = themes

/**
 * Fields and buttons share `fieldBounds`, which keeps their edges in line, 20 points from the
 * sides. The row of a checkbox repeats these margins.
 */
export const formStyles = StyleSheet.create({
  formContainer: { paddingVertical: 20 },
  fieldBounds: { marginBottom: 12, marginHorizontal: 20 },
  checkboxContainer: { flexDirection: 'row', marginBottom: 12, marginHorizontal: 20 },
})

/**
 * The height of 44 is one line of 22, twice the padding of 10 and twice the border of 1. Change
 * one of them and the others have to follow.
 */
export const inputStyles = StyleSheet.create({
  errorMessage: { color: colors.error },
  inputBox: {
    height: 44,
    padding: 10,
    // The kit's boxes differ in this, and it wins over `padding`.
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.primaryVarient,
    fontSize: 16,
    lineHeight: 22,
    color: colors.black,
    backgroundColor: colors.white,
  },
  label: { marginBottom: 6 },
  checkboxLabel: { alignSelf: 'center', paddingLeft: 10 },
  labelRequiredTag: { color: colors.error },
  labelOptionalTag: { color: colors.grey },
})

/**
 * A label of one line gives 16 + 2 × 14 = 44, the least height of a button; a second line adds 16.
 * The PayPal button has a fixed height instead, as its logo is always 25 high.
 */
export const formButtonStyles = StyleSheet.create({
  // Long words in two lines make it higher.
  buttonBox: { width: '100%', minHeight: 44, paddingVertical: 14, paddingHorizontal: 10 },
  outlined: { borderWidth: 1, borderRadius: 0, borderColor: colors.primaryVarient },
  backgroundBlack: { backgroundColor: colors.black },
  backgroundWhite: { backgroundColor: colors.white },
  disabledBackground: { backgroundColor: colors.grey },
  buttonText: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 16,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  textBlack: { color: colors.black },
  textWhite: { color: colors.white },
  payPalButton: {
    width: '100%',
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  payPalImage: { width: 90, height: 25 },
})

/** The look of the kit's fields in the checkout */
export const fieldLook: FieldLook = {
  field: formStyles.fieldBounds,
  label: inputStyles.label,
  requiredMark: inputStyles.labelRequiredTag,
  optionalTag: inputStyles.labelOptionalTag,
  input: inputStyles.inputBox,
  error: inputStyles.errorMessage,
}

/** Of a text that can have several lines */
export const longFieldLook: FieldLook = {
  ...fieldLook,
  input: [inputStyles.inputBox, { height: 88, textAlignVertical: 'top' }],
}

/** Of a text that cannot be changed */
export const lockedFieldLook: FieldLook = {
  ...fieldLook,
  input: [inputStyles.inputBox, { color: colors.darkPrimary, backgroundColor: colors.whiteSmoke }],
}
