/*
 * Joins the list of routines and a routine's own page in one native stack that starts with the
 * list. Each visit is logged when the stack gains focus.
 */
import { boundedScreen } from '@qv/mobile-ui/page/ScreenBoundary'
import { Logger } from '@qv/services/logging/Logger'
import { useFocusEffect } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { useCallback } from 'react'
import { RoutineDetails } from './RoutineDetails'
import { Routines } from './Routines'
import type { ContentRoutine } from './routinePage'

export type RoutineRoutes = {
  Routines: undefined
  /** Nothing where a link names it */
  RoutineDetails: ContentRoutine | undefined
}

/**
 * Created once for the module; made during a render, it would be a new component each time and
 * lose its screens' state.
 */
const Stack = createNativeStackNavigator<RoutineRoutes>()

export function RoutineStack() {
  // The empty dependency list keeps the callback the same, so a mere render does not log another
  // visit.
  useFocusEffect(useCallback(() => Logger.info('User navigated to the RoutineStack page.'), []))
  return (
    <Stack.Navigator
      initialRouteName="Routines"
      screenOptions={{ headerShown: false }}
      screenLayout={boundedScreen}
    >
      <Stack.Screen name="Routines" component={Routines} />
      <Stack.Screen name="RoutineDetails" component={RoutineDetails} />
    </Stack.Navigator>
  )
}
