/*
 * Lays the consent over the page as a sheet on a dimmed layer and fills it with the texts of the
 * page. The parent owns `isOpen`; the callbacks only tell it what was pressed. Once `isOpen` turns
 * false, the modal stays drawn while the sheet slides out.
 */
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { useDrawn } from '@qv/mobile-ui/overlay/useDrawn'
import { MovingView } from '@qv/platform/motion'
import { useInHand } from '@qv/services/inHand'
import { Pressable, StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import type { ComparisonPage } from './comparisonPage'
import { SelfieTimelineShareModal } from './SelfieTimelineShareModal'

type Props = {
  page: ComparisonPage
  isOpen: boolean
  /**
   * For a press beside the sheet and for the modal's own request to close, such as Android's back
   * key. The cancel button calls `onCancel` instead, so the parent can tell the two apart.
   */
  onClose: () => void
  onCancel: () => void
  onAccept: () => void
}

/** Comes up from below. A press beside it closes it, as its own button does. */
export function ShareSheet({ page, isOpen, onClose, onCancel, onAccept }: Props) {
  const isDrawn = useDrawn(isOpen, slideMs)
  // Follows `isOpen` and not `isDrawn`, so a sheet that is sliding away no longer counts.
  useInHand(isOpen)
  // May be missing; then the modal gets neither text nor address and leaves the link out.
  const link = page.sharing_agreement_link_url
  return (
    <PhoneModal
      transparent
      statusBarTranslucent
      visible={isDrawn}
      aria-label={page.sharing_agreement_title}
      onRequestClose={onClose}
    >
      <View style={[styles.layer, isOpen && styles.dimmed]}>
        <Pressable
          accessible={false}
          aria-hidden
          focusable={false}
          onPress={onClose}
          style={StyleSheet.absoluteFill}
        />
        <MovingView motions={[isOpen ? arriving : leaving]} style={styles.sheet}>
          <SelfieTimelineShareModal
            title={page.sharing_agreement_title}
            subtitle={page.sharing_agreement_subtitle}
            body={page.sharing_agreement_body}
            linkText={link?.title}
            linkURL={link?.href}
            acceptString={page.share_modal_accept_button}
            cancelString={page.share_modal_cancel_button}
            onContinue={onAccept}
            onCancel={onCancel}
          />
        </MovingView>
      </View>
    </PhoneModal>
  )
}

/**
 * Serves both motions and `useDrawn`. If the modal went sooner than the motion ends, the way out
 * would be cut short.
 */
const slideMs = 200
const shown = { opacity: 1, transform: 'translateY(0px)' }
const gone = { opacity: 0, transform: 'translateY(400px)' }
const arriving = { from: gone, to: shown, ms: slideMs }
const leaving = { from: shown, to: gone, ms: slideMs, stays: true }

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  dimmed: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    height: '70%',
    overflow: 'hidden',
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: Color.PRIMARY_GHOST,
  },
})
