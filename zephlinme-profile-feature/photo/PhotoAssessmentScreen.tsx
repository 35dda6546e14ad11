import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { SkinAnalysisResult } from '@qv/platform/skinAnalysis'
import { accessibility } from '@qv/services/accessibility'
import { Logger } from '@qv/services/logging/Logger'
import { SkinConsultInfo, YouCamComponent } from '@qv/youcam'
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { PhotoProps } from '../entry/pageProps'
import { useHiddenHeader } from '../entry/useHiddenHeader'
import { type SectionNavigation, summaryRoute } from '../questions/sectionRoutes'
import { consultationActions } from '../store/consultationActions'
import { LandingPicture } from '../widgets/LandingPicture'
import { themes } from '../widgets/themes'

const id = 'skin_consultation'
const component = 'PhotoAssessmentScreen'

/** The tips slide out before the camera comes in. */
const openingTime = 500

/** A photo of the person's face, which tells something of their skin */
export function PhotoAssessmentScreen({ photoAssessmentData = {}, sapId }: PhotoProps) {
  const { landing, instructions, camera_permission_alert } = photoAssessmentData
  const navigation = useNavigation<SectionNavigation>()
  const [above, setAbove] = useState<'tips' | 'opening' | 'camera'>()
  /** Of the latest photo. Once the page has gone, nobody waits for them any more. */
  const scores = useRef<SkinAnalysisResult>({})
  useEffect(
    () => () => {
      scores.current = {}
    },
    [],
  )

  const first = instructions ? 'tips' : 'camera'
  useFocusEffect(
    useCallback(() => {
      // An open camera waits below another page, with the photo that was taken.
      const show = (next?: 'tips' | 'camera') => setAbove(now => (now === 'camera' ? now : next))
      show(first)
      return () => show()
    }, [first]),
  )
  useHiddenHeader(above === 'camera')
  const isOpening = above === 'opening'
  useEffect(() => {
    if (!isOpening) return
    const timer = setTimeout(setAbove, openingTime, 'camera')
    return () => clearTimeout(timer)
  }, [isOpening])

  function openCamera() {
    const action = 'ZephlinProfile-PhotoModalCloseBtnClicked'
    Logger.event('skinV3PhotoInfoClose', component, {}, action)
    setAbove('opening')
  }

  function leave() {
    // Of two presses the second would close the section.
    if (!navigation.isFocused()) return
    navigation.goBack()
    // Who is asked whether to leave a photo may stay.
    if (navigation.isFocused()) return
    setAbove(undefined)
    // A save may end before the page has gone.
    scores.current = {}
  }

  async function save(closeCamera: () => Promise<void>) {
    const { savePhotoAssessmentProgress, getCommonStrings } = consultationActions(id)
    const saved = scores.current
    try {
      await savePhotoAssessmentProgress(100, sapId, saved)
    } catch (error) {
      Logger.error('Failed to save Photo assessment data', component, error)
      const failure = getCommonStrings().genericErrorMessage
      const message = failure || 'There was an error. Please try again'
      showQVToast(ToastTypes.ERROR, message, undefined, 3000)
      return
    }
    await closeCamera()
    // The person may have left meanwhile, or taken another photo.
    if (saved !== scores.current) return
    setAbove(undefined)
    // Not `navigate`, which would close a page that a push has opened over this one.
    navigation.push(summaryRoute(id))
  }

  return (
    <View style={styles.page} {...accessibility('photo-assesstment-container')}>
      {above !== 'camera' && <LandingPicture picture={landing?.imageConnection} />}
      {above === 'tips' && instructions && (
        <SkinConsultInfo
          content={{
            title: instructions.title,
            description: instructions.description,
            tips: instructions.tips?.map(it => ({ icon: it.iconConnection, text: it.text })),
            note: instructions.disclaimer,
            button: instructions.button_label,
          }}
          labels={{
            part: 'photo-info-',
            note: 'photo-info-disclaimer',
            button: 'photo-info-btn',
          }}
          onPress={openCamera}
          onClose={leave}
        />
      )}
      {above === 'camera' && (
        <View
          style={StyleSheet.absoluteFill}
          {...accessibility('sc-photoAssessment-youCam-container')}
        >
          <YouCamComponent
            permissionTexts={camera_permission_alert}
            busyColor={themes[id].sectionSummary.completedSectionIconColor}
            onAnalyze={analysis => {
              scores.current = analysis
              Logger.event('skinV3PhotoAnalyze', component, {}, 'ZephlinProfile-PhotoAnalyze')
            }}
            onRetake={() =>
              Logger.event(
                'skinV3PhotoRetake',
                'YouCam',
                {},
                'ZephlinProfile-PhotoRetakeBtnClicked',
              )
            }
            onNext={save}
            onBack={leave}
          />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
