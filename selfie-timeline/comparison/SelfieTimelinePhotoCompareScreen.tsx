/*
 * Loads the content, pairs the picked selfies, holds the state of the sharing and hands all three
 * to `Comparison`. The drawer lies outside `PageBody`, so its header and the way back do not
 * depend on the content. Header and back key share one handler, which does nothing while another
 * page is on top.
 */
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { useBackKey } from '@qv/mobile-ui/useBackKey'
import { useContent } from '@qv/services/content/useContent'
import { useNavigation } from '@react-navigation/native'
import { Drawer } from '../selfies/Drawer'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import { Comparison } from './Comparison'
import { useVisitEvent } from './comparisonEvents'
import { COMPARISON_PAGE, comparisonPage } from './comparisonPage'
import { useSelfiePair } from './selfiePair'
import { useSharedPicture } from './useSharedPicture'

/** Two selfies, over each other or side by side, and the way to share them */
export function SelfieTimelinePhotoCompareScreen() {
  const navigation = useNavigation()
  const content = useContent(COMPARISON_PAGE, 'SelfieTimelineCompareScreen')
  const pair = useSelfiePair()
  // Hooks have to run at each render, also before the content is there; hence the fallback.
  const sharing = useSharedPicture(content.page?.sharing_default_title ?? '')
  useVisitEvent(pair)

  function handleBack() {
    // Of two presses the second would leave the page below as well.
    if (!navigation.isFocused()) return
    // Only ends the selecting; the picked selfies stay in the store.
    useSelfieSelectedPhotoStore.getState().updateSelectionState(false)
    navigation.goBack()
  }
  useBackKey(handleBack)

  return (
    <Drawer
      showBanner
      headerText={content.page?.title}
      hideBannerItems={sharing.step === 'sheet'}
      onBack={handleBack}
    >
      <PageBody
        content={content}
        busyLabel="s-t-photo-compare-busy"
        errorLabel="s-t-photo-compare-error"
      >
        {page => <Comparison page={comparisonPage(page)} pair={pair} sharing={sharing} />}
      </PageBody>
    </Drawer>
  )
}
