/*
 * Tests which ways out of a page with unsaved changes are held back, asked about or let through.
 * `Editor` passes the module variable `state` to the hook; a test opens the app in one state,
 * moves on with `turn`, and leaves by button, key or dispatched action. The outcome is read as the
 * name of the current page and whether a dialog is open.
 */
import { isAnythingInHand } from '@qv/services/inHand'
import { renderScreens } from '@qv/testing/renderScreens'
import {
  CommonActions,
  type NavigationProp,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { Button } from 'react-native'
import { BackArrow } from '../header/HeaderButtons'
import { OverlayStack } from '../overlay/OverlayStack'
import { useOverlayStore } from '../overlay/overlayStore'
import { useUnsavedChanges } from './useUnsavedChanges'

/**
 * Assigning it redraws nothing; `turn` also calls `drawAgain`, so that the hook sees the new state
 * and its effects run.
 */
let state: Parameters<typeof useUnsavedChanges>[0]
let drawAgain: () => void

function Editor({ navigation }: { navigation: NavigationProp<ParamListBase> }) {
  // A new object differs from the last one, so React renders again even though the value is not
  // used.
  const [, setDrawn] = useState({})
  drawAgain = () => setDrawn({})
  const texts = { title: 'Leave without saving?', leaveText: 'Leave', stayText: 'Stay' }
  const leaveSaved = useUnsavedChanges(state, texts)
  return (
    <>
      <BackArrow />
      <Button title="Close all" onPress={() => navigation.getParent()?.goBack()} />
      <Button title="Save" onPress={() => leaveSaved(navigation.goBack)} />
    </>
  )
}

const Stack = createNativeStackNavigator()
const Editing = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="List">{() => null}</Stack.Screen>
    <Stack.Screen name="Editor" component={Editor} />
  </Stack.Navigator>
)

/**
 * The state is set before rendering because the first render reads it. Two levels of pages tell
 * the ways out apart: closing `Editor` alone shows 'List', closing the whole stack shows 'Home'.
 */
function open(as: typeof state) {
  state = as
  const editing = { name: 'Editing', state: { routes: [{ name: 'List' }, { name: 'Editor' }] } }
  const { container } = renderScreens(
    { Home: null, Editing, Welcome: null },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { routes: [{ name: 'Home' }, editing] },
    },
  )
  // This is the innermost route, so it gives 'Editor' and not the 'Editing' around it.
  const page = () => container.getCurrentRoute()?.name
  return { container, page }
}

const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
function turn(into: typeof state) {
  state = into
  act(drawAgain)
}
function leaveUnsaved() {
  press('Go back')
  press('Leave')
}
const pressBackKey = () => fireEvent.keyUp(window, { key: 'Escape' })
/**
 * The target is the key of the inner stack. That makes the inner stack go back to 'List' and
 * leaves the outer one as it is.
 */
const pressTab = ({ getRootState, dispatch }: ReturnType<typeof open>['container']) => {
  const target = getRootState()?.routes.at(-1)?.state?.key
  act(() => dispatch({ ...StackActions.popToTop(), target }))
}

/** As one leads to a tab, which lies below the page */
const followLink = ({ dispatch }: ReturnType<typeof open>['container']) =>
  act(() => dispatch(CommonActions.navigate('Home', undefined, { pop: true })))

beforeEach(() => useOverlayStore.setState({ overlays: [] }))

test.each([
  ['the arrow', () => press('Go back'), 'List'],
  ['the phone’s back key', pressBackKey, 'List'],
  ['a way out of all its pages', () => press('Close all'), 'Home'],
  // As the tab bar does it
  ['a press on its tab', pressTab, 'List'],
])('%s is held back until the person agrees, and then leads where it led', (_, goBy, target) => {
  const { container, page } = open('changed')
  const leave = () => goBy(container)
  leave()
  press('Stay')
  expect([page(), screen.queryByRole('dialog')]).toEqual(['Editor', null])
  // The same way out is tried again, to show that staying has not switched the guard off.
  leave()
  expect(page()).toBe('Editor')
  press('Leave')
  expect([page(), screen.queryByRole('dialog')]).toEqual([target, null])
})

test.each([
  ['unchanged', () => press('Go back'), 'List'],
  ['saving', () => press('Go back'), 'Editor'],
  ['changed', () => press('Save'), 'List'],
] as const)('nobody is asked on a page that is %s and left so', (as, leave, target) => {
  const { page } = open(as)
  // Also while saving, the page counts as work in hand, though no question is shown then.
  expect(isAnythingInHand()).toBe(as !== 'unchanged')
  leave()
  expect([page(), screen.queryByRole('dialog')]).toEqual([target, null])
})

test.each([
  ['has been saved and closes', 'saving', () => press('Save'), 'Home'],
  ['has been saved and stays', 'unchanged', () => {}, 'Home'],
  ['could not be saved', 'changed', () => {}, 'Editor'],
  ['could not be saved and is left', 'changed', leaveUnsaved, 'List'],
  ['could not be saved and is put back', 'changed', () => turn('unchanged'), 'Editor'],
] as const)('a link followed while a page is saved leads on once it %s', (_, then, end, target) => {
  // Starting from 'changed' matters: the hook remembers through 'saving' that there were changes,
  // and follows the link on 'unchanged' just in that case.
  const { container, page } = open('changed')
  turn('saving')
  followLink(container)
  expect(page()).toBe('Editor')
  // Turning to 'changed' means that the save failed, and drops the link. So in the last row the
  // later 'unchanged' has nothing to follow, and the page stays 'Editor'.
  turn(then)
  end()
  expect([page(), screen.queryByRole('dialog')]).toEqual([target, null])
})

test('a link followed while a page is saved leads nobody away from what they have opened since', () => {
  const { container, page } = open('changed')
  turn('saving')
  followLink(container)
  // Pushing a page removes none, so nothing holds it back. It blurs `Editor`, and that makes the
  // hook forget the link.
  act(() => container.dispatch(StackActions.push('List')))
  turn('unchanged')
  expect(page()).toBe('List')
})

test('what is sent and goes on without its page holds people who go back, but no link', () => {
  const { container, page } = open('sending')
  // Going back while sending is neither asked about nor remembered; the press has no effect.
  press('Go back')
  expect(page()).toBe('Editor')
  followLink(container)
  expect([page(), screen.queryByRole('dialog')]).toEqual(['Home', null])
})

test('the app can begin anew, whatever has not been saved', () => {
  const { container, page } = open('changed')
  // A reset is let through before the hook looks at 'changed', so no question comes up.
  act(() => container.dispatch(CommonActions.reset({ routes: [{ name: 'Welcome' }] })))
  expect([page(), screen.queryByRole('dialog')]).toEqual(['Welcome', null])
})
