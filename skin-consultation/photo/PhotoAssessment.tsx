import { CommonCompletedSection, CommonSubHeader } from '@qv/common-consultation'
import { SectionFrame } from '@qv/common-consultation/sections/SectionFrame'
import { SectionWelcome } from '@qv/common-consultation/welcome/SectionWelcome'
import { WelcomeSkeleton } from '@qv/common-consultation/welcome/WelcomeSkeleton'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { YouCamComponent } from '@qv/youcam'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { FETCH_ALL_PHOTO_ASSESSMENT } from '../content/sectionPages'
import { useSkinPages } from '../navigation/useSkinPages'
import { CommonFooter } from '../page/CommonFooter'
import { useLeaving } from '../sections/useLeaving'
import { useSkinStore } from '../state/skinStore'
import { Utils } from '../state/Utils'
import { PhotoTips } from './PhotoTips'
import { usePhoto } from './usePhoto'

/** What stands over the page. Each opening of the camera is a record of its own. */
type Above = { kind: 'tips' | 'opening' | 'camera' }

/** The tips slide out before the camera comes in. */
const openingTime = 500

const component = 'PhotoAssessment'
const log = (event: string) => Logger.event(event, component)
const section = {
  closesTo: 'list',
  source: component,
  events: { closed: 'skinV2PhotoSummaryExit' },
} as const

/** A photo of somebody's face, and what it tells of their skin */
export function PhotoAssessment() {
  const content = useContent(FETCH_ALL_PHOTO_ASSESSMENT, component)
  const profile = useSkinStore(s => s.skinProfileData)
  const photo = usePhoto()
  const { beginAt } = useSkinPages()

  const [above, setAbove] = useState<Above>()
  const open = (kind: Above['kind']) => setAbove({ kind })
  const isOpening = above?.kind === 'opening'
  useEffect(() => {
    if (!isOpening) return
    const timer = setTimeout(setAbove, openingTime, { kind: 'camera' })
    return () => clearTimeout(timer)
  }, [isOpening])
  useEffect(() => log('skinV2PhotoStart'), [])

  const close = useLeaving(section, { title: content.page?.name, ...photo })

  async function save(closeCamera: () => Promise<void>) {
    await closeCamera()
    await photo.save()
    // Another camera may have been opened meanwhile.
    setAbove(now => (now === above ? undefined : now))
  }

  return (
    <>
      <SectionFrame
        label="skin-consultation-container-photoAssessment"
        partLabel="sc-photoAssessment-"
        title={Utils.pascalCaseLetter(content.page?.progress_action?.progress_title)}
        content={content}
        placeholder={<WelcomeSkeleton />}
        close={close}
        retry={
          photo.hasFailed
            ? () => (photo.needsNewPhoto() ? open('camera') : void photo.save())
            : undefined
        }
        isSaving={false}
      >
        {page =>
          photo.isSaved ? (
            <CommonCompletedSection
              progressPercentage={100}
              listItem={page}
              apiProgress={profile}
              sectionName="photoAssessment"
              iconColor={colors.secondaryBlue}
              onBackButtonPress={() => {
                log('skinV2PhotoRevisit')
                beginAt('SkinPhotoAssessment')
              }}
              onContinueButtonPress={() => {
                log('skinV2PhotoContinue')
                beginAt('SkinLifeStyle')
              }}
            />
          ) : (
            <>
              <CommonSubHeader count={0} questionListLength={0} subHeaderTitle={page.name} />
              <SectionWelcome content={page} title={page.name} />
              <CommonFooter text={page.continue_button} onPress={() => open('tips')} />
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
      {above?.kind === 'camera' && (
        <View {...accessibility('sc-photoAssessment-youCam-container')}>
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
