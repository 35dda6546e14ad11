import { useHeldSwipe, useIsScreenInView } from '@qv/mobile-ui/navigation'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { appState } from '@qv/platform/appState'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { tellIfLost } from '@qv/services/tellIfLost'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SelfieRoutes } from '../navigation/selfieRoutes'
import { CaptionField } from '../selfies/CaptionField'
import { Color } from '../selfies/Color'
import { Drawer } from '../selfies/Drawer'
import { SelfiePicture } from '../selfies/SelfiePicture'
import { getDateForListCard } from '../selfies/selfieDates'
import { selfiesStored, useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import { useSelfieFrame } from '../selfies/useSelfieFrame'
import { DetailButtons } from './DetailButtons'
import { commonTexts, component, detailTexts, PHOTO_DETAIL_PAGE } from './photoDetailPage'

type Props = NativeStackScreenProps<SelfieRoutes, 'SELFIE_DETAILS'>

/** Below the selfie: the buttons with some room around them */
const footHeight = 60

/**
 * One selfie in full size, with its caption. What is written there is saved as the screen goes out of
 * view, and as the app does, which the phone may then close.
 */
export function SelfieTimelinePhotoDetailsScreen({ navigation, route }: Props) {
  const { id } = route.params.photo
  const content = useContent(PHOTO_DETAIL_PAGE, component)
  const { frame } = useSelfieFrame(0.7, footHeight)
  // The selfies can be open in several places at once, where it may be changed or deleted, too.
  const stored = useSelfiePhotoStore(s => s.selfies.find(selfie => selfie.id === id))
  const selfie = stored ?? route.params.photo
  const [typed, setTyped] = useState<string>()

  const saveSelfie = useEffectEvent(() => {
    if (typed === undefined || !stored) return
    useSelfiePhotoStore.getState().updateSelfie({ ...stored, caption: typed })
    void tellIfLost(selfiesStored())
    setTyped(undefined)
  })
  useLayoutEffect(() => () => saveSelfie(), [])
  useEffect(() => {
    const changes = appState.onChange(state => state !== 'active' && saveSelfie())
    return () => changes.remove()
  }, [])

  const isInView = useIsScreenInView()
  // It would close the list as well: the pages around this one do not know that it holds swipes off.
  useHeldSwipe(isInView)
  useEffect(() => {
    if (!isInView) saveSelfie()
  }, [isInView])

  const isDeleted = !stored
  useEffect(() => {
    if (isDeleted && isInView) navigation.goBack()
  }, [isDeleted, isInView, navigation])

  return (
    <Drawer showBanner headerText={content.page?.title}>
      {content.status === 'failed' ? (
        <PageError
          label="s-t-photo-detail-error"
          errorCode={content.errorCode}
          refresh={content.refresh}
        />
      ) : (
        <View style={styles.backdrop} {...accessibility('s-t-photo-detail-footer')}>
          <View style={frame}>
            <SelfiePicture
              selfie={selfie}
              accessible
              accessibilityLabel={getDateForListCard(selfie.dateTimeFormatted)}
              style={styles.picture}
            />
            <CaptionField
              caption={typed ?? selfie.caption}
              onChange={setTyped}
              icon={content.page?.selfie_caption_textfield_iconConnection}
              label="s-t-photo-detail-caption"
            />
          </View>
          <SafeArea edges={['bottom']} style={[styles.foot, { width: frame.width }]}>
            {content.status === 'ready' && (
              <DetailButtons
                selfie={selfie}
                page={withDefaults(content.page, detailTexts)}
                common={withDefaults(content.entries.common, commonTexts)}
                onDone={() => {
                  // Of two presses the second would leave the list as well.
                  if (navigation.isFocused()) navigation.goBack()
                }}
              />
            )}
          </SafeArea>
        </View>
      )}
    </Drawer>
  )
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', backgroundColor: Color.PRIMARY_BLACK },
  picture: { flex: 1 },
  foot: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
})
