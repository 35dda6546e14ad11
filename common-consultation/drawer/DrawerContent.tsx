/*
 * Draws the side menu of a consultation and decides what a press on an entry does. Ordinary routes
 * open at once; a main list or an entry without a route first raises a prompt, and only its
 * confirmation navigates and informs the parent. The drawer's state supplies the page in view,
 * which names the prompt and closes it when that page changes. Content from sectionData may come
 * late, so the menu can be drawn without entries.
 */
import { usePanels } from '@qv/mobile-ui/alerts/usePanels'
import { CloseXIcon } from '@qv/mobile-ui/artwork/headerIcons'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type Picture, pictureSource } from '@qv/services/content/picture'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { type DrawerContentComponentProps, DrawerContentScrollView } from '@react-navigation/drawer'
import type { NavigationState } from '@react-navigation/native'
import { Image } from 'expo-image'
import { useEffect, useRef } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import type { Fields } from '../answers/ConsultationQuestion'
import { ExitPrompt, type ExitTexts } from '../sections/ExitPrompt'
import { type DrawerEntry, DrawerItems } from './DrawerItems'
import { DrawerPanel } from './DrawerPanel'
import { toSections } from './toSections'

type Props = DrawerContentComponentProps & {
  /** The entries, once they have come */
  sectionData?: Fields<{
    list: DrawerEntry[]
    btn_list: DrawerEntry[]
    close_btnConnection: Picture
  }> | null
  /** Of the question before somebody leaves */
  localizationData?: ExitTexts | null
  /** Told when the person has chosen to leave */
  setScreenRoute: (left: boolean) => void
}

/**
 * Pressing one of these routes means leaving a section, so it goes through the prompt. A further
 * main list has to be added here, or its entry would open without a question.
 */
const mainLists = ['Wellness MainList', 'SkinMainList']

/** The menu at the side of a consultation, whose pages are one stack. */
export function DrawerContent({ sectionData, localizationData, setScreenRoute, ...drawer }: Props) {
  const { navigation, state } = drawer
  const { show } = usePanels()
  const openRoute = useOpenRoute()
  const closeName = useSharedText('close', 'Close')
  const closePicture = pictureSource(sectionData?.close_btnConnection ?? undefined)
  // The drawer has a single page, so its first route is the one that holds the stack.
  const [stack] = state.routes
  // Nothing is known of its pages before the first has led on.
  const pageInView = stack?.state?.routes.at(-1)?.name
  const menu = [sectionData?.list, sectionData?.btn_list].flatMap(entries => entries ?? [])
  // The check on pageInView keeps an entry without a navigation_key from matching while the page
  // is still unknown, as undefined would equal undefined.
  const entryInView = menu.find(entry => pageInView && entry.navigation_key === pageInView)

  // Holds the closer of the latest prompt. It starts as a function that does nothing, so it can be
  // called before any prompt was shown.
  const closePrompt = useRef(() => {})
  // The prompt asks about the page in view, and closes with that.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the page is what has changed
  useEffect(() => () => closePrompt.current(), [pageInView])

  /** A page that is open already comes back as it was left. */
  function open(route: string) {
    // Only a known list of routes without this one counts as elsewhere. While the stack has no
    // state yet, the comparison is undefined === false, and the route is tried within the stack.
    const isElsewhere = stack?.state?.routeNames?.includes(route) === false
    if (!stack || isElsewhere) openRoute(route)
    else navigation.navigate(stack.name, { screen: route, pop: true })
  }

  function leaveFor(mainList: string) {
    // The action from toSections is built from the stack's current state and aimed at that stack
    // by its key, since this navigation object belongs to the drawer around it. Without a state
    // there is nothing to aim at, and the main list is opened like any other page.
    const pages = stack?.state as NavigationState | undefined
    if (!pages) open(mainList)
    else navigation.dispatch({ ...toSections(mainList, pages), target: pages.key })
  }

  function press(key: string | null | undefined) {
    // The drawer closes first for each entry, so a new page or the prompt is not left behind the
    // menu.
    navigation.closeDrawer()
    const isMainList = Boolean(key && mainLists.includes(key))
    if (key && !isMainList) return open(key)
    // Closes an earlier prompt before its closer is overwritten; otherwise a second press would
    // leave the first one with no way to be closed from here.
    closePrompt.current()
    // An entry without a route counts as the end of the consultation, a main list as the end of a
    // section only. The name falls back to the route when the page in view has no entry, or one
    // with an empty name.
    closePrompt.current = show(answer => (
      <ExitPrompt
        texts={localizationData ?? {}}
        name={entryInView?.list_name || pageInView}
        isEnd={!isMainList}
        leave={answer(() => {
          if (key && isMainList) leaveFor(key)
          else openRoute('MyProfile')
          // Runs for both ways of leaving, after the navigation was asked for, and not when the
          // person stays.
          setScreenRoute(true)
        })}
        stay={answer()}
      />
    ))
  }

  // Both groups share the same press handler. A list that has not come yet gives an empty group,
  // not an error.
  const entries = (list?: DrawerEntry[] | null) => (
    <View style={styles.group}>
      {list?.map((entry, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the entries keep their order
        <DrawerItems key={index} data={entry} onPress={press} />
      ))}
    </View>
  )

  // The first group scrolls, while btn_list stays in view below it, clear of the bottom edge of
  // the screen.
  return (
    <DrawerPanel>
      <DrawerContentScrollView {...drawer} contentContainerStyle={styles.scrolled}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={closeName}
          onPress={() => navigation.closeDrawer()}
          style={styles.close}
        >
          {closePicture ? (
            <Image
              source={closePicture}
              contentFit="contain"
              accessibilityLabel=""
              style={styles.closeIcon}
            />
          ) : (
            <CloseXIcon color={colors.primaryBlack} />
          )}
        </Pressable>
        {entries(sectionData?.list)}
      </DrawerContentScrollView>
      <SafeArea edges={['bottom']}>{entries(sectionData?.btn_list)}</SafeArea>
    </DrawerPanel>
  )
}

const styles = StyleSheet.create({
  scrolled: { paddingStart: 0, paddingEnd: 0, paddingBottom: 0 },
  close: { alignSelf: 'flex-end', padding: 12 },
  closeIcon: { width: 24, height: 24 },
  group: { borderBottomWidth: 1, borderColor: colors.neutral400 },
})
