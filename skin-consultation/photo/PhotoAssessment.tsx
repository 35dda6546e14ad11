/*
 * Leads from a welcome over the tips to the camera, and to a summary once the scores are stored.
 * `photo.isSaved` chooses between welcome and summary, while `above` says what stands over the
 * page. The camera gives its analysis to `photo.keep`, which puts it into the store, and its next
 * step runs `save`, which sends what the store holds. After a failure the frame offers a retry.
 * The camera is drawn beside the frame and not inside it, so that it can cover the whole page.
 */
import { CommonSubHeader } from '@qv/common-consultation'
import { useDrawerOpens } from '@qv/common-consultation/drawer/useDrawerOpens'
import { SectionFrame } from '@qv/common-consultation/sections/SectionFrame'
import { SectionWelcome } from '@qv/common-consultation/welcome/SectionWelcome'
import { WelcomeSkeleton } from '@qv/common-consultation/welcome/WelcomeSkeleton'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { YouCamComponent } from '@qv/youcam'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { FETCH_ALL_PHOTO_ASSESSMENT } from '../content/sectionPages'
import { CommonFooter } from '../page/CommonFooter'
import { SectionSummary } from '../page/SectionSummary'
import { useLeaving } from '../page/useLeaving'
import { Utils } from '../state/Utils'
import { PhotoTips } from './PhotoTips'
import { usePhoto } from './usePhoto'

/** What stands over the page. Each opening of the camera is a record of its own. */
type Above = { kind: 'tips' | 'opening' | 'camera' }

/** The tips slide out before the camera comes in. */
const openingTime = 500

const component = 'PhotoAssessment'
/**
 * Serves both `useLeaving` and `SectionSummary`, each of which takes the fields it needs. Without
 * `as const`, 'list' and the route would widen to plain strings and no longer fit their types.
 */
const section = {
  part: 'photoAssessment',
  source: component,
  route: 'SkinPhotoAssessment',
  closesTo: 'list',
  events: {
    closed: 'skinV2PhotoSummaryExit',
    revisited: 'skinV2PhotoRevisit',
    continued: 'skinV2PhotoContinue',
  },
} as const

/** A photo of somebody's face, and what it tells of their skin */
export function PhotoAssessment() {
  const content = useContent(FETCH_ALL_PHOTO_ASSESSMENT, component)
  const photo = usePhoto()
  const takePhoto = useSharedText('takePhoto', 'Take a photo')

  // Undefined is the bare page. The usual way is tips, opening, camera and back to undefined; a
  // retry that needs a new photo goes straight to the camera, as no tips have to slide out first.
  const [above, setAbove] = useState<Above>()
  const open = (kind: Above['kind']) => setAbove({ kind })
  const isOpening = above?.kind === 'opening'
  // The third argument of `setTimeout` is handed to `setAbove`, so the camera follows 500 ms after
  // 'opening'. If the page is left or `above` changes before that, the cleanup stops the timer and
  // no camera opens late.
  useEffect(() => {
    if (!isOpening) return
    const timer = setTimeout(setAbove, openingTime, { kind: 'camera' })
    return () => clearTimeout(timer)
  }, [isOpening])
  useEffect(() => Logger.event('skinV2PhotoStart', component), [])

  const isCameraOpen = above?.kind === 'camera'
  useDrawerOpens(!isCameraOpen)
  const { isChanged, takeBack } = photo
  const close = useLeaving(section, { title: content.page?.name, isChanged, takeBack })

  // `above` is the record from the render that made this function, and the comparison at the end
  // is by identity. A second camera is also `{ kind: 'camera' }` but another object, so it stays
  // open, while the one that called this is removed once the save has ended, whether or not it
  // succeeded.
  async function save(closeCamera: () => Promise<void>) {
    await closeCamera()
    await photo.save()
    // Another camera may have been opened meanwhile.
    setAbove(now => (now === above ? undefined : now))
  }

  // The second press of a double one on the tips' button comes here.
  const begin = () => setAbove(now => now ?? { kind: 'tips' })
  // After a 500 the held scores are sent again without the camera. After a 400, or with no scores
  // in the store, sending again would not help, so a new photo is taken.
  const retry = () => (photo.needsNewPhoto() ? open('camera') : photo.retry())

  return (
    <>
      <View
        // For Android; elsewhere the camera hides the page from screen readers.
        importantForAccessibility={isCameraOpen ? 'no-hide-descendants' : 'auto'}
        style={styles.part}
      >
        <SectionFrame
          label="skin-consultation-container-photoAssessment"
          partLabel="sc-photoAssessment-"
          title={Utils.pascalCaseLetter(content.page?.progress_action?.progress_title)}
          content={content}
          placeholder={<WelcomeSkeleton />}
          // An open camera asks by itself.
          close={isCameraOpen ? undefined : close}
          retry={photo.hasFailed ? retry : undefined}
          isSaving={false}
        >
          {page =>
            photo.isSaved ? (
              <View style={styles.part} {...accessibility('sc-photoAssessment-summary')}>
                <SectionSummary
                  name="photoAssessment"
                  section={section}
                  next="SkinLifeStyle"
                  page={page}
                  progress={100}
                />
              </View>
            ) : (
              <>
                <CommonSubHeader count={0} questionListLength={0} subHeaderTitle={page.name} />
                <View style={styles.part} {...accessibility('sc-photoAssessment-welcome')}>
                  <SectionWelcome content={page} title={page.name || takePhoto} />
                  <CommonFooter text={page.continue_button} onPress={begin} />
                </View>
                {above?.kind === 'tips' && (
                  <PhotoTips
                    page={page}
                    onPress={() => open('opening')}
                    onClose={() => setAbove(undefined)}
                  />
                )}
              </>
            )
          }
        </SectionFrame>
      </View>
      {isCameraOpen && (
        <View
          style={StyleSheet.absoluteFill}
          {...accessibility('sc-photoAssessment-youCam-container')}
        >
          <YouCamComponent
            onAnalyze={photo.keep}
            onRetake={() => Logger.event('skinV2PhotoRetake', 'YouCam')}
            onNext={save}
            onBack={() => setAbove(undefined)}
          />
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({ part: { flex: 1 } })
