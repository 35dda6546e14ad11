/*
 * Shows the focus areas of a skin consultation as two groups: those listed at once, and the others
 * inside an expandable part that is left out when there are none. Page texts come from the content
 * service, while concerns, chosen areas and progress are read from the skin store, so the groups
 * follow the store as it changes. The outer component loads the page and hands it to the inner
 * one, which filters and sorts the areas and draws both groups with the same row function. A press
 * on a row opens the detail page with the area's data as route parameters, and the footer leads on
 * to the recommendations.
 */
import { savedProgress, shareOf } from '@qv/common-consultation/answers/savedProgress'
import { useOpenPage } from '@qv/common-consultation/drawer/useOpenPage'
import { ConsultationContent } from '@qv/common-consultation/page/ConsultationContent'
import { ConsultationPage } from '@qv/common-consultation/page/ConsultationPage'
import { sortFocusAreas } from '@qv/common-consultation/skin/sortFocusAreas'
import { WelcomeSkeleton } from '@qv/common-consultation/welcome/WelcomeSkeleton'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import { pictureSource } from '@qv/services/content/picture'
import { useContent } from '@qv/services/content/useContent'
import { Logger } from '@qv/services/logging/Logger'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { LayoutAnimation, ScrollView, StyleSheet, View } from 'react-native'
import { useShallow } from 'zustand/react/shallow'
import {
  concernOf,
  FETCH_SKIN_FOCUS_AREA_DATA,
  type FocusArea,
  type FocusAreaPage,
} from '../content/skinPages'
import type { SkinRoutes } from '../navigation/skinRoutes'
import { CommonFooter } from '../page/CommonFooter'
import { skinConcerns, suggestedConcerns } from '../state/skinConcerns'
import { useSkinStore } from '../state/skinStore'
import { ChangeGoalsButton } from './ChangeGoalsButton'
import { chosenAreas } from './chosenAreas'
import { ExpandableComponent } from './ExpandableComponent'
import { FocusAreaRow } from './FocusAreaRow'
import { FocusAreaSubHeader } from './FocusAreaSubHeader'

const component = 'SkinFocusList'

/** One that is begun counts as done. The goals themselves do not. */
const sections = ['you', 'yourSkin', 'lifestyle', 'photoAssessment'] as const

/**
 * `configureNext` covers the next layout change only, so this has to run again before each change
 * that should be animated, which is why it is handed on as a function.
 */
const prepareChange = () => LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)

/** What somebody cares about for their skin, and the way on to the products for it */
export function SkinFocusList() {
  // The title is undefined until the page is there, so the header can appear before its text while
  // the skeleton fills the body.
  const content = useContent(FETCH_SKIN_FOCUS_AREA_DATA, component)
  return (
    <ConsultationPage
      label="skin-consultation-container-focusAreas"
      title={content.page?.title}
      left={<BackArrow />}
      right={null}
    >
      <ConsultationContent content={content} placeholder={<WelcomeSkeleton />}>
        {page => <FocusAreas page={page} />}
      </ConsultationContent>
    </ConsultationPage>
  )
}

/**
 * Takes a page that is already loaded, so the hooks and lists below need no loading state of their
 * own. Single fields of the page may still be missing.
 */
function FocusAreas({ page }: { page: FocusAreaPage }) {
  const navigation = useNavigation<NavigationProp<SkinRoutes>>()
  const openPage = useOpenPage()
  // `useShallow` compares the arrays item by item. `chosenAreas` can return a new empty array on
  // each call, which by identity alone would look like a change of the store every time.
  const concerns: string[] = useSkinStore(useShallow(skinConcerns))
  const suggested: string[] = useSkinStore(useShallow(suggestedConcerns))
  const chosen = useSkinStore(useShallow(chosenAreas))
  // The selector returns a number, so an answer that leaves the count as it is draws nothing
  // again. With `you` and `lifestyle` begun it gives 2, and the header gets `shareOf(2, 4)`,
  // however far either section has come.
  const begun = useSkinStore(
    s => sections.filter(section => savedProgress(s.skinProfileData[section]) > 0).length,
  )
  // An area without a name would be a row without a title, so it goes before sorting and is not
  // counted either. A page without a list gives no rows rather than an error.
  const areas = (page.focus_area_list ?? []).filter(area => area.name)
  const { listed, others } = sortFocusAreas(areas, chosen, concerns)
  const { welcome_consultation: welcome, edit_button } = page
  const concern = concernOf(page)

  // Draws the rows of both groups, so an area looks and opens the same in either. The index serves
  // as key only for an area that has none.
  const renderArea = (area: FocusArea, index: number) => {
    // Asks the suggested concerns, not the ones used for sorting, so a row's place in the list
    // does not decide whether it is marked.
    const isConcern = suggested.includes(area.key ?? '')
    return (
      <FocusAreaRow
        key={area.key ?? index}
        area={area}
        isConcern={isConcern}
        badge={concern?.imageConnection}
        onPress={() =>
          navigation.navigate('SkinFocusAreaDetail', {
            data: area,
            focusDetailData: edit_button,
            pageTitle: page.title,
            mainConcern: isConcern,
            focusDetailText: concern?.focus_area_detail_text,
            concernIcon: pictureSource(concern?.imageConnection)?.uri,
          })
        }
      />
    )
  }

  // The header gets the concern's texts only if at least one concern is suggested. Its count is
  // the number of rows in the first group, not of the chosen keys.
  return (
    <>
      <ScrollView style={styles.page} {...accessibility('sc-focus-area-list')}>
        <FocusAreaSubHeader
          consultImage={welcome?.welcome_imageConnection}
          welcome_title={welcome?.welcome_title}
          progress_status={welcome?.progress_status}
          focus_area_text={page.focus_area_text}
          concern={suggested.length > 0 ? concern : undefined}
          selectedFocusAreaCount={listed.length}
          completionPercenteage={shareOf(begun, sections.length)}
        />
        {listed.map(renderArea)}
        <View style={styles.edit}>
          <ChangeGoalsButton
            content={edit_button}
            label="focus-area-edit-btn"
            onPress={() => Logger.event('skinV2FocusAreaEdit', component)}
          />
        </View>
        {others.length > 0 && (
          <ExpandableComponent
            data={page}
            onClickFunction={prepareChange}
            expendedList={others}
            renderItem={renderArea}
          />
        )}
      </ScrollView>
      <CommonFooter text={page.view_button} onPress={() => openPage('SkinRecommendation')} />
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  edit: { padding: 16 },
})
