/*
 * Builds the first tab of the library: a section of recommended routines, a button to the goals, a
 * section of trending ones and a button to the full library. The recommendations are worked out
 * from the weekly goal, the person's own routines and the maker's, all read from stores, so a
 * change in one of them renders the sections anew. It brings no scrolling of its own;
 * RoutineLibrary puts it into a scroll view.
 */
import type { Device } from '@qv/device-records/devices/Device'
import {
  useMyRoutineStore,
  useOrvantaCorvessaRoutineStore,
} from '@qv/device-records/routines/routineStores'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { Layout } from '@qv/mobile-ui/page/layout'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { useCorvessaGoalStore } from '../../goals/goalStores'
import { openGoalSetting } from '../openRoutineStacks'
import type { RoutineRoutes } from '../routineRoutes'
import { recommendedRoutines, trendingRoutines } from './libraryLists'
import { RoutineSection } from './RoutineSection'
import type { LibraryTexts } from './routineLibraryPage'
import type { useLibraryActions } from './useLibraryActions'

type Props = {
  device: Device
  fromLumbra: boolean
  actions: ReturnType<typeof useLibraryActions>
  texts: LibraryTexts
}

/** What suits the person's goal, what is popular, and the way to all routines. */
export function Discover({ device, fromLumbra, actions, texts }: Props) {
  // The type joins the routes of this feature with those of the whole app, as the same object
  // serves openGoalSetting and the way to the full library.
  const navigation = useNavigation<NavigationProp<RoutineRoutes & ReactNavigation.RootParamList>>()
  const goal = useCorvessaGoalStore(s => s.weeklyGoal)
  const mine = useMyRoutineStore(s => s.myRoutines)
  const ofMaker = useOrvantaCorvessaRoutineStore(s => s.orvantaRoutines)
  // Worked out again only when one of the four inputs changes. `texts` counts by identity, which
  // holds because LibraryPage memoizes it. The trending list below is worked out in each render.
  const recommended = useMemo(
    () => recommendedRoutines(goal, mine, ofMaker, texts),
    [goal, mine, ofMaker, texts],
  )
  // Shared by both sections. Neither gets a `type`, so their headings have no info button.
  const section = { device, actions, texts }
  return (
    <>
      <RoutineSection
        title={texts.recommended_title}
        description={texts.recommended_description}
        routines={recommended}
        {...section}
      />
      <View style={styles.button}>
        <QVButton
          block
          variant="outlined"
          btnText={texts.edit_goals_button_text}
          btnAccessibilityLabel="routine-library-edit-goals-btn"
          onPress={() => openGoalSetting(navigation, device)}
        />
      </View>
      <RoutineSection
        isTrending
        title={texts.trending_title}
        description={texts.trending_description}
        routines={trendingRoutines(texts.trending_routines, ofMaker)}
        {...section}
      />
      <View style={styles.button}>
        <QVButton
          block
          btnText={texts.full_library_button_text}
          btnAccessibilityLabel="routine-library-full-library-btn"
          onPress={() =>
            navigation.navigate('CORVESSA_ROUTINE_FULL_LIBRARY', { device, fromLumbra })
          }
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  button: { paddingTop: 20, paddingHorizontal: Layout.DEFAULT_PADDING },
})
