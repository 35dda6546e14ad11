/*
 * Runs the menu inside real navigators, with tabs at the root and a drawer around a stack of
 * pages, so that presses change actual navigation state. The tests tell apart entries that open a
 * page at once from those that ask first, and check when the question disappears. Each test starts
 * with open(), which clears the shared mock and renders everything afresh.
 */
import { OverlayStack } from '@qv/mobile-ui/overlay/OverlayStack'
import { renderScreens } from '@qv/testing/renderScreens'
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { createDrawerNavigator } from '@react-navigation/drawer'
import { type NavigationState, StackActions } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, screen } from '@testing-library/react'
import { DrawerContent } from './DrawerContent'

const Stack = createNativeStackNavigator()
const Drawer = createDrawerNavigator()
const Tab = createBottomTabNavigator()
const Nothing = () => null

/**
 * MyProfile is where a person lands after leaving the consultation, so it has to exist in the
 * tabs.
 */
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Nothing} />
    <Tab.Screen name="MyProfile" component={Nothing} />
  </Tab.Navigator>
)

/**
 * The first page is the one the stack opens on, and its name is one of the main lists that
 * DrawerContent asks about.
 */
const pages = ['Wellness MainList', 'Wellness Diet', 'Wellness Mind']
const Pages = () => (
  <Stack.Navigator>
    {pages.map(page => (
      <Stack.Screen key={page} name={page} component={Nothing} />
    ))}
  </Stack.Navigator>
)

/**
 * The three kinds of entry: ordinary pages in list, a main list in btn_list, and one without a
 * route, which stands for leaving the consultation.
 */
const menu = {
  list: [
    { list_name: 'Diet', navigation_key: 'Wellness Diet' },
    { list_name: 'Mind', navigation_key: 'Wellness Mind' },
  ],
  btn_list: [
    { list_name: 'Sections', navigation_key: 'Wellness MainList' },
    { list_name: 'Leave', navigation_key: null },
  ],
}
/**
 * The placeholder appears twice on purpose of the check below, which expects only the first to be
 * filled.
 */
const texts = {
  exit_popup_title: 'Leave it all?',
  exit_section_popup_title: 'Leave this?',
  exit_popup_subtitle: 'You are on {Section Name}, {Section Name}',
  continue_btn: 'Go',
  cancel_btn: 'Stay',
}

const left = jest.fn()
const Consultation = () => (
  <Drawer.Navigator
    defaultStatus="open"
    drawerContent={props => (
      <DrawerContent {...props} sectionData={menu} localizationData={texts} setScreenRoute={left} />
    )}
  >
    <Drawer.Screen name="Wellness Consult" component={Pages} />
  </Drawer.Navigator>
)

/**
 * The consultation is opened on top of the tabs. The drawer starts open, so its buttons can be
 * pressed right away.
 */
function open() {
  left.mockClear()
  const beside = <OverlayStack>{null}</OverlayStack>
  const { container } = renderScreens(
    { TabNavEntry: Tabs, 'Wellness Consultation': Consultation },
    { beside },
  )
  act(() => container.navigate('Wellness Consultation'))
  const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))
  // Walks from the root to the last route, whose state is the drawer, then into its one page,
  // whose state is the stack. The result is the names from the bottom to the page in view.
  const openPages = () => {
    const drawer = container.getRootState()?.routes.at(-1)?.state as NavigationState
    return drawer.routes[0]?.state?.routes.map(({ name }) => name)
  }
  return { container, press, openPages }
}

test('an entry opens its page, or comes back to it, without a question', () => {
  const { press, openPages } = open()
  press('Diet')
  press('Mind')
  expect(openPages()).toEqual(pages)
  // Diet lies below Mind by now, so the press goes back to it and drops Mind instead of stacking a
  // second Diet.
  press('Diet')
  expect(openPages()).toEqual(['Wellness MainList', 'Wellness Diet'])
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('who would leave a section or the consultation is asked about the page in view', () => {
  const { container, press, openPages } = open()
  press('Diet')
  press('Leave')
  screen.getByRole('dialog', { name: 'Leave it all?' })
  press('Stay')
  expect(screen.queryByRole('dialog')).toBeNull()

  press('Sections')
  screen.getByRole('dialog', { name: 'Leave this?' })
  // The question names the entry's list_name, "Diet", and not the route "Wellness Diet".
  screen.getByText('You are on Diet, {Section Name}')
  expect(left).not.toHaveBeenCalled()
  press('Go')
  expect(openPages()).toEqual(['Wellness MainList'])

  press('Leave')
  press('Go')
  // One call for leaving the section and one for leaving the consultation. Staying and merely
  // opening a question add none.
  expect(left.mock.calls).toEqual([[true], [true]])
  expect(container.getCurrentRoute()?.name).toBe('MyProfile')
  expect(screen.queryByRole('dialog')).toBeNull()
})

// Covers two ways of losing the page: going back within the stack, and another screen laid over
// the whole consultation.
test('the question goes when the page in view does', () => {
  const { container, press } = open()
  press('Diet')
  press('Sections')
  act(() => container.goBack())
  expect(screen.queryByRole('dialog')).toBeNull()

  press('Sections')
  // This push leaves the page inside the consultation's stack as it was, so the question has to go
  // without a change of the inner page.
  act(() => container.dispatch(StackActions.push('TabNavEntry')))
  act(() => container.goBack())
  expect(screen.queryByRole('dialog')).toBeNull()
})
