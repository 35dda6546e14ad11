/*
 * Decides what each type of toast looks like; `ToastInView` picks the component from the table at
 * the end by the toast's type, and sees to place and movement itself. Looks that differ just in
 * colours or styles come from the factories `resultToast` and `boxedText`, the others are
 * components of their own. The factories run once, when the module loads, so what they read must
 * be declared above the table.
 */
import type { ComponentType } from 'react'
import { StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { accessibility } from '../accessibility'
import { PeltoLogoIcon } from '../artwork/logos'
import { colors } from '../tokens/colors'
import { fontFamily, textStyles } from '../tokens/typography'
import { ShareToast } from './ShareToast'
import type { Toast, ToastTypes } from './toastStore'

/**
 * Call this outside of drawing: each call makes a new component, and React would mount a toast
 * afresh if its component changed. An empty second text is left out together with the gap above
 * it.
 */
const resultToast = (tone: string) => (toast: Toast) => (
  <View style={[styles.result, { borderLeftColor: tone }]}>
    <Text style={styles.resultTitle}>{toast.text1}</Text>
    {toast.text2 ? <Text style={styles.resultText}>{toast.text2}</Text> : null}
  </View>
)

/**
 * The column may shrink, so a long text wraps beside the logo, which keeps its 75, instead of
 * running out of the card.
 */
const PeltoToast = ({ text1, text2 }: Toast) => (
  <View style={[styles.card, styles.shadow]} {...accessibility('pelto-toast-container')}>
    <PeltoLogoIcon width={75} height={75} {...accessibility('pelto-toast-logo')} />
    <View style={styles.column} {...accessibility('pelto-toast-content-container')}>
      <Text style={styles.title} {...accessibility('pelto-toast-title')}>
        {text1}
      </Text>
      <Text style={[styles.body, styles.inset]} {...accessibility('pelto-toast-body')}>
        {text2}
      </Text>
    </View>
  </View>
)

/**
 * From the outside in: the row places the box, the box has the ground and border, and the text has
 * the face.
 */
type TextLook = { row: ViewStyle; box: ViewStyle; text: TextStyle }

/**
 * Only `text1` is drawn; a `text2` is still read out, since `ToastInView` announces both.
 */
const boxedText =
  ({ row, box, text }: TextLook) =>
  (toast: Toast) => (
    <View style={row} {...accessibility('simple-text-toast-container')}>
      <View style={box} {...accessibility('simple-text-toast-view')}>
        <Text style={text} {...accessibility('simple-text-toast-text')}>
          {toast.text1}
        </Text>
      </View>
    </View>
  )

/**
 * This one too leaves out `text2`.
 */
const CartToast = ({ text1 }: Toast) => (
  <View style={styles.bar} {...accessibility('simple-text-toast-container')}>
    <Text style={styles.barText} {...accessibility('simple-text-toast-text')}>
      {text1}
    </Text>
  </View>
)

const dark = colors.primaryBlack
/**
 * On a width of 360 this gives 342; from about 369 on, the limit of 350 holds.
 */
const width: ViewStyle = { width: '95%', maxWidth: 350 }
const body: TextStyle = {
  fontFamily: fontFamily.regular,
  fontSize: 12,
  lineHeight: 20,
  color: dark,
}

/**
 * The margin adds to the place of the slot: under a notch of 59, the pill begins at 59 + 40 = 99.
 */
const pill: TextLook = {
  row: { ...width, flexDirection: 'row', justifyContent: 'center', marginTop: 40 },
  box: {
    backgroundColor: colors.white,
    borderColor: colors.white,
    borderWidth: 1,
    borderRadius: 15,
    paddingVertical: 8,
    paddingHorizontal: 20,
  },
  text: body,
}

/**
 * The row takes the whole width, but the box just as much as its text needs, centred within it.
 */
const bundleError = (ground: string, line: string, color: string): TextLook => ({
  row: { width: '100%', flexDirection: 'row', justifyContent: 'center', marginTop: 40 },
  box: { backgroundColor: ground, borderTopColor: line, borderTopWidth: 2, padding: 11 },
  text: { fontFamily: fontFamily.semiBold, fontSize: 18, lineHeight: 26, color },
})

/**
 * The bar has room for one line: its height of 60 less twice 20 of padding leaves 20, the line
 * height of `barText`.
 */
const styles = StyleSheet.create({
  shadow: { boxShadow: '0 1px 1px #000' },
  result: {
    width: '95%',
    maxWidth: 350,
    minHeight: 60,
    justifyContent: 'center',
    gap: 2,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderLeftWidth: 5,
    borderRadius: 6,
    backgroundColor: colors.white,
    boxShadow: '0 2px 8px rgba(37, 37, 37, 0.25)',
  },
  resultTitle: { ...textStyles.bodyMediumBold, color: dark },
  resultText: { ...body, color: colors.neutral700 },
  card: {
    ...width,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    backgroundColor: colors.white,
  },
  column: { flexShrink: 1 },
  title: {
    fontFamily: fontFamily.regular,
    fontSize: 16,
    lineHeight: 24,
    color: dark,
    marginBottom: 2,
    paddingHorizontal: 8,
  },
  body,
  inset: { paddingHorizontal: 8 },
  bar: {
    width: '100%',
    height: 60,
    padding: 20,
    alignItems: 'flex-start',
    justifyContent: 'center',
    backgroundColor: colors.accentC100,
  },
  barText: { fontFamily: fontFamily.bold, fontSize: 14, lineHeight: 20, color: dark },
})

/**
 * The keys are the values of `ToastTypes`, not the names of its constants. `Record` makes the
 * compiler ask for a look as soon as a type is added there.
 */
export const toastLooks: Record<ToastTypes, ComponentType<Toast>> = {
  success: resultToast(colors.successMain),
  error: resultToast(colors.errorMain),
  peltoDefault: PeltoToast,
  simpleTextToast: boxedText(pill),
  addToCartToast: CartToast,
  shareSkinConsultToast: ShareToast,
  dralmBundleErrorLight: boxedText(bundleError(colors.white, colors.errorMain, dark)),
  dralmBundleErrorDark: boxedText(bundleError(dark, '#E93E3E', colors.primaryGray)),
}
