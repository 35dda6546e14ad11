/*
 * Draws the offer as a panel with a title, a body, a close button and a button to continue. Both
 * buttons go through `leave`, which logs an event and empties the toast store; the second one then
 * also calls the callback that came with the toast. No timer runs for an offer without a
 * visibility time, so a press is what answers it.
 */
import { useSharedText } from '@qv/services/cms/useSharedText'
import { Logger } from '@qv/services/logging/datadogLogger'
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native'
import { accessibility } from '../accessibility'
import { CloseXIcon } from '../artwork/headerIcons'
import { colors } from '../tokens/colors'
import { fontFamily } from '../tokens/typography'
import { type Toast, useToastStore } from './toastStore'

/** As far as the button below it */
const closeRoom = { top: 8, right: 16, bottom: 6, left: 16 }

/** Offers to share a consultation; only its buttons take it away. */
export function ShareToast({ text1, text2, props }: Toast) {
  // The close button shows nothing but an icon, so a screen reader needs this text to name it.
  const closeName = useSharedText('close', 'Close')
  // The store is read at the moment of the press, without a subscription, so the panel is not
  // drawn again for its changes.
  const leave = (event: string) => {
    Logger.event(event, 'QVToast', {})
    useToastStore.getState().hide()
  }
  const share = () => {
    // Hiding comes first: `hide` empties the store, so it would also take away a toast that
    // `onContinue` shows. Without `props`, the press just logs and hides.
    leave('skinV2ShareOkay')
    props?.onContinue()
  }
  return (
    <View style={styles.panel} {...accessibility('share-skin-consult-toast-container')}>
      <Text style={styles.title} {...accessibility('share-skin-consult-toast-title')}>
        {text1}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={closeName}
        hitSlop={closeRoom}
        onPress={() => leave('skinV2ShareToastExit')}
        style={styles.close}
        {...accessibility('share-skin-consult-toast-close')}
      >
        <CloseXIcon width={25} color="#434343" />
      </TouchableOpacity>
      <View style={styles.row}>
        <Text style={styles.body} {...accessibility('share-skin-consult-toast-body')}>
          {text2}
        </Text>
        <TouchableOpacity
          accessibilityRole="button"
          onPress={share}
          style={styles.button}
          {...accessibility('share-skin-consult-toast-continue')}
        >
          <Text style={styles.label} {...accessibility('share-skin-consult-toast-continue-label')}>
            {props?.onContinueLabel}
          </Text>
        </TouchableOpacity>
      </View>
    </View>
  )
}

/**
 * The title's padding keeps it clear of the close icon: the icon takes 16 + 25 = 41 from the
 * panel's right edge, the title ends 16 + 40 = 56 from it.
 */
const styles = StyleSheet.create({
  // Low, since the page gives it room until it is answered.
  panel: {
    width: '100%',
    paddingHorizontal: 16,
    paddingVertical: 12,
    gap: 6,
    backgroundColor: colors.info10,
  },
  title: {
    fontFamily: fontFamily.bold,
    fontSize: 16,
    lineHeight: 22,
    color: colors.primaryBlack,
    paddingRight: 40,
  },
  close: { position: 'absolute', top: 8, right: 16, zIndex: 1 },
  /** A long label stands below the text. */
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    rowGap: 8,
  },
  body: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 160,
    fontFamily: fontFamily.regular,
    fontSize: 14,
    lineHeight: 20,
    color: colors.primaryBlack,
  },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 4,
    backgroundColor: colors.primaryBlack,
  },
  label: {
    fontFamily: fontFamily.bold,
    fontSize: 14,
    lineHeight: 16,
    color: colors.white,
    textTransform: 'uppercase',
  },
})
