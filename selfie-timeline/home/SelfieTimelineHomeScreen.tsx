/*
 * Loads the page's texts and pictures, then shows the banner, the counter, the list of selfies
 * and, while two are being chosen, a footer. The selfies and their order live in one store and the
 * choice in another; only the open menu and its position are state of the page. Presses in the
 * list come back here, where they change the selection store or navigate. The pair goes to the
 * comparison through the footer.
 */
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { AccountAndCart } from '@qv/mobile-ui/header/MarketCart'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Color } from '../selfies/Color'
import type { Selfie } from '../selfies/Selfie'
import { readAgain, useSelfiePhotoStore } from '../selfies/selfiePhotoStore'
import { useSelfieSelectedPhotoStore } from '../selfies/selfieSelectedPhotoStore'
import { CounterRow } from './CounterRow'
import { generateSelfieList } from './generateSelfieList'
import { SelectionFooter } from './SelectionFooter'
import { SelfieBanner } from './SelfieBanner'
import { MemoizedPhotoList } from './SelfiePhotoList'
import { SortMenu } from './SortMenu'
import { SortUnavailableDialog } from './SortUnavailableDialog'
import {
  type CommonTexts,
  commonTexts,
  component,
  HOME_PAGE,
  type HomePage,
  homeTexts,
} from './selfieHomePage'
import { useComparison } from './useComparison'
import { useFileStorage } from './useFileStorage'

/** All selfies, the way to the next one, and the choice of two that are to be compared */
export function SelfieTimelineHomeScreen() {
  // PageBody calls its child with the entry once there is one; until then only the header has
  // something to show, and its title is undefined.
  const content = useContent(HOME_PAGE, component)
  return (
    <SafeArea edges={['top']} style={styles.page}>
      <PeltoHeader
        title={content.page?.title}
        left={<BackArrow />}
        right={<AccountAndCart />}
        {...accessibility('header')}
      />
      <PageBody content={content} busyLabel="s-t-home-busy" errorLabel="s-t-home-error">
        {(page, { entries }) => (
          <SelfieHome
            page={withDefaults(page, homeTexts)}
            common={withDefaults(entries.common, commonTexts)}
          />
        )}
      </PageBody>
    </SafeArea>
  )
}

/**
 * A component of its own, so that its hooks run only once the content is there, with the defaults
 * already filled in.
 */
function SelfieHome({ page, common }: { page: HomePage; common: CommonTexts }) {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const selfies = useSelfiePhotoStore(s => s.selfies)
  const sortAscending = useSelfiePhotoStore(s => s.sortAscending)
  const isSelecting = useSelfieSelectedPhotoStore(s => s.selectionStateActive)
  const [isSorting, setIsSorting] = useState(false)
  // The lower edge of the counter row, where the menu is to begin. It is 0 until the row has been
  // laid out.
  const [menuTop, setMenuTop] = useState(0)
  const { showOne } = usePanels()
  useFileStorage(page, common)
  const isInView = useIsScreenInView()
  // The page stays mounted below the pages it opens, so an effect on mounting alone would miss the
  // return from the camera or the details. This one runs each time the page comes into view.
  useEffect(() => {
    if (isInView) readAgain()
  }, [isInView])
  const compare = useComparison({
    compareAnimationTitle: page.compare_animation_title,
    compareAnimationSubtitle: page.compare_animation_subtitle,
    compareAnimatedImage: pictureSource(page.compare_animated_imageConnection)?.uri,
  })

  const openCamera = () => navigation.navigate('SELFIE_TIMELINE_PHOTO_STACK')

  function onPressCamera() {
    // Read from the store instead of from isSelecting: the memoized list ignores a new handler, so
    // this function may stem from a drawing in which the choice had not begun.
    const { selectionStateActive, clearCache, updateSelectionState } =
      useSelfieSelectedPhotoStore.getState()
    setIsSorting(false)
    // The choice ends before the camera opens, so the person returns to a plain list.
    if (selectionStateActive) {
      clearCache()
      updateSelectionState(false)
    }
    openCamera()
  }

  // May also be an earlier drawing's function. It uses only the state setter and navigation, and
  // gets the selfie from the press.
  function onPressImage(photo: Selfie) {
    setIsSorting(false)
    navigation.navigate('SELFIE_DETAILS', { photo })
  }

  function sort() {
    // With at least one selfie the menu opens; with none, a dialog tells why there is nothing to
    // sort. The selfies come from this drawing, as this handler goes to the counter row and not
    // through the memoized list.
    if (selfies.length > 0) return setIsSorting(true)
    showOne(answer => (
      <SortUnavailableDialog
        title={page.selfie_list_sort_unavailable_title}
        message={page.selfie_list_sort_unavailable}
        okText={common.ok_string}
        onClose={answer()}
      />
    ))
  }

  // The menu is laid over the same box in which the row reports its position, so the two share an
  // origin: a row that starts at 120 and is 48 high gives a menuTop of 168. Left inside the inner
  // view, the menu would be hidden from Android's screen readers along with the page.
  return (
    <View style={styles.content}>
      <View
        // For Android; elsewhere the menu hides the page from screen readers.
        importantForAccessibility={isSorting ? 'no-hide-descendants' : 'auto'}
        style={styles.content}
      >
        <SelfieBanner page={page} common={common} onTakeSelfie={openCamera} />
        <View onLayout={({ nativeEvent: { layout } }) => setMenuTop(layout.y + layout.height)}>
          <CounterRow page={page} isSorting={isSorting} onSort={sort} />
        </View>
        <MemoizedPhotoList
          // Another order begins at its start.
          key={String(sortAscending)}
          selfies={generateSelfieList(selfies, sortAscending)}
          selfieSelectionState={isSelecting}
          onPressCamera={onPressCamera}
          onPressImage={onPressImage}
          cameraIconUri={pictureSource(page.selfie_list_camera_iconConnection)?.uri}
          cameraIconSubText={page.selfie_list_take_photo_button}
          selfieSelectedCheckMarkIcon={
            pictureSource(page.selfie_selected_check_markConnection)?.uri
          }
        />
        {isSelecting && <SelectionFooter page={page} onAnalyze={compare} />}
      </View>
      {isSorting && <SortMenu page={page} top={menuTop} onClose={() => setIsSorting(false)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  // Behind the notch it is that of the header.
  page: { flex: 1, backgroundColor: colors.white },
  content: { flex: 1, backgroundColor: Color.PRIMARY_GHOST },
})
