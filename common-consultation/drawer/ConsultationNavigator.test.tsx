/*
 * Checks that the outer stack's swipe back is allowed on the first page of a consultation and
 * switched off on the pages behind it. The navigator sits inside an outer stack whose layout
 * records the gesture option, while small pages call useDrawerOpens with its different arguments.
 */
import { stackScreens } from '@qv/mobile-ui/page/stackScreens'
import { renderScreens } from '@qv/testing/renderScreens'
import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack'
import { act } from '@testing-library/react'
import type { ReactElement } from 'react'
import { ConsultationNavigator } from './ConsultationNavigator'
import { useDrawerOpens } from './useDrawerOpens'

const Stack = createNativeStackNavigator()

function Page({ opens }: { opens: boolean | 'never' }) {
  useDrawerOpens(opens)
  return null
}
/**
 * Section does not call useDrawerOpens at all, so the test also covers a page that says nothing
 * about the drawer.
 */
const screens = stackScreens({
  Welcome: { load: async () => () => <Page opens="never" /> },
  Sections: { load: async () => () => <Page opens /> },
  Section: { load: async () => () => null },
  Camera: { load: async () => () => <Page opens={false} /> },
})

test('a swipe closes a consultation from its welcome alone, and elsewhere draws in the menu', async () => {
  let closes: boolean | undefined
  // The layout is handed the options of the outer Consultation screen, not those of the pages
  // within. An unset gestureEnabled is read as true.
  const screenLayout = (shown: {
    options: NativeStackNavigationOptions
    children: ReactElement
  }) => {
    closes = shown.options.gestureEnabled ?? true
    return shown.children
  }
  const { container } = renderScreens({
    App: (
      <Stack.Navigator screenLayout={screenLayout}>
        <Stack.Screen name="Consultation">
          {() => (
            <ConsultationNavigator name="Menu" screens={screens} forAll={[]} menu={() => null} />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    ),
  })
  // The pages load asynchronously, so this lets the first one arrive and its effects run before
  // the option is read.
  await act(async () => {})
  expect(closes).toBe(true)
  for (const page of ['Sections', 'Section', 'Camera']) {
    await act(async () =>
      container.navigate('Consultation', { screen: 'Menu', params: { screen: page } }),
    )
    // Comparing a pair puts the name of the page into the message when the expectation fails.
    expect([page, closes]).toEqual([page, false])
  }
  // The names are the pages arrived at: from Camera back over Section and Sections to Welcome,
  // where the swipe has to be allowed again.
  for (const _ of ['Section', 'Sections', 'Welcome']) act(() => container.goBack())
  expect(closes).toBe(true)
})
