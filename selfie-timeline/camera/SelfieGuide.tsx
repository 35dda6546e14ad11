/*
 * Puts the guide for taking selfies into a modal window and translates the page's field names into
 * the props of its content. Whether it is open is up to the parent: the content's button and the
 * system's request to close both end in `onClose`, and the window goes only when `isOpen` turns
 * false.
 */
import { PhoneModal } from '@qv/mobile-ui/modal/PhoneModal'
import { OutsideSafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { pictureSource } from '@qv/services/content/picture'
import { StyleSheet, View } from 'react-native'
import type { PhotoPage } from './photoPage'
import { SelfiePhotoInfoModal } from './SelfiePhotoInfoModal'

/**
 * `onClose` has to make the parent set `isOpen` to false; nothing in here hides the window by
 * itself.
 */
type Props = { page: PhotoPage; isOpen: boolean; onClose: () => void }

/** Comes up from below, over the camera. */
export const SelfieGuide = ({ page, isOpen, onClose }: Props) => (
  <PhoneModal
    transparent
    statusBarTranslucent
    animationType="slide"
    visible={isOpen}
    aria-label={page.take_selfie_guide_modal_title}
    onRequestClose={onClose}
  >
    <OutsideSafeArea>
      <View style={styles.window}>
        <SelfiePhotoInfoModal
          takeSelfieGuideModalTitle={page.take_selfie_guide_modal_title}
          takeSelfieGuideModalSubtitle={page.take_selfie_guide_modal_subtitle}
          takeSelfieGuideModalText1={page.take_selfie_guide_modal_text1}
          takeSelfieGuideModalText2={page.take_selfie_guide_modal_text2}
          takeSelfieGuideModalText3={page.take_selfie_guide_modal_text3}
          selfieGuideModalIcon1={pictureSource(page.take_selfie_guide_modal_icon1Connection)?.uri}
          selfieGuideModalIcon2={pictureSource(page.take_selfie_guide_modal_icon2Connection)?.uri}
          selfieGuideModalIcon3={pictureSource(page.take_selfie_guide_modal_icon3Connection)?.uri}
          takeSelfieGuideButtonText={page.take_selfie_guide_button_text}
          onClose={onClose}
        />
      </View>
    </OutsideSafeArea>
  </PhoneModal>
)

/**
 * The window fills the whole screen and is transparent, so this is what pushes the sheet down to
 * the lower edge.
 */
const styles = StyleSheet.create({ window: { flex: 1, justifyContent: 'flex-end' } })
