/*
 * Runs `usePanels` inside a navigator with the overlay stack beside it. The screen `Pairing` hands
 * its panels to the tests through a module variable; they put up alerts with it, move between
 * pages, and compare the text of the open dialogs. Questions whose answers all lead to something
 * must survive leaving the page, others must not.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, screen } from '@testing-library/react'
import { useState } from 'react'
import { OverlayStack } from '../overlay/OverlayStack'
import { useOverlayStore } from '../overlay/overlayStore'
import { CustomAlert } from './CustomAlert'
import { CoveredScreens, type Panels, usePanels } from './usePanels'

/**
 * Filled when `Pairing` renders, so a test must open the app first. It keeps its value after the
 * screen has gone, which the last test relies on.
 */
let panels: Panels
function Pairing() {
  panels = usePanels()
  return null
}

/**
 * `Pairing` lies on top of `Devices`: opening `Account` covers it but leaves it mounted, while
 * going back from it unmounts it.
 */
const openApp = () =>
  renderScreens(
    { Devices: null, Pairing, Account: null },
    {
      beside: <OverlayStack>{null}</OverlayStack>,
      initialState: { routes: [{ name: 'Devices' }, { name: 'Pairing' }] },
    },
  ).container

const Stack = createNativeStackNavigator()

/**
 * The text of a dialog runs together without spaces: title 'No power' and button 'Try again' read
 * 'No powerTry again'.
 */
const dialogs = () => screen.queryAllByRole('dialog').map(it => it.textContent)

/** Asks what the work on the screen waits for. */
const askToRetry = () => {
  const answered = jest.fn()
  act(() => {
    const question = panels.ask<string>(
      answer => (
        <CustomAlert
          title="No power"
          onClosePress={answer('given up')}
          buttons={[{ text: 'Try again', onButtonPress: answer('again') }]}
        />
      ),
      'left',
    )
    void question.then(answered)
  })
  return answered
}

// The store outlives a test, so an overlay left open would show up in the next one.
beforeEach(() => useOverlayStore.setState({ overlays: [] }))

test('what work waits for is asked again once the person is back', async () => {
  const container = openApp()
  const answered = askToRetry()
  act(() => container.navigate('Account'))
  expect(dialogs()).toEqual([])
  act(() => container.goBack())
  expect(dialogs()).toEqual(['No powerTry again'])

  // Some pages sweep the stack when they open.
  act(() => {
    // Sweeping the store answers nothing. The panels keep their own set of open questions, and
    // show this one again from there on focus.
    container.navigate('Account')
    useOverlayStore.getState().clearOverlays()
  })
  act(() => container.goBack())
  fireEvent.click(screen.getByText('Try again'))
  // Lets the promise's callback run before the mock is read.
  await act(async () => {})
  expect(answered.mock.calls).toEqual([['again']])
  // A second trip shows that an answered question has left the set.
  act(() => container.navigate('Account'))
  act(() => container.goBack())
  expect(dialogs()).toEqual([])
})

test('a question that comes up while another page is in view waits for its own', () => {
  const container = openApp()
  act(() => container.navigate('Account'))
  askToRetry()
  expect(dialogs()).toEqual([])
  act(() => container.goBack())
  expect(dialogs()).toEqual(['No powerTry again'])
})

/**
 * `answer()` without an action makes the alert one that can be ignored, so a blur closes it
 * instead of hiding it.
 */
const warn = () =>
  act(
    () =>
      void panels.show(answer => (
        <CustomAlert title="Not saved" onClosePress={answer()} buttons={[]} />
      )),
  )

test('what can be closed without consequences does not come back', () => {
  const container = openApp()
  warn()
  expect(dialogs()).toEqual(['Not saved'])
  act(() => container.navigate('Account'))
  act(() => container.goBack())
  expect(dialogs()).toEqual([])
})

test('what a page below another one of its stack has asked goes with the stack', () => {
  const editing = (
    <Stack.Navigator>
      <Stack.Screen name="Pairing" component={Pairing} />
      <Stack.Screen name="Step">{() => null}</Stack.Screen>
    </Stack.Navigator>
  )
  const { container } = renderScreens(
    { Editing: editing, Account: null },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  // `Pairing` now lies below `Step` and has already lost focus. Going to `Account` blurs the stack
  // around it, which is why `usePanels` listens on the parents as well.
  act(() => container.navigate('Editing', { screen: 'Step' }))
  warn()
  expect(dialogs()).toEqual(['Not saved'])
  act(() => container.navigate('Account'))
  expect(dialogs()).toEqual([])
})

let cover: (isCovered: boolean) => void
function Coverable() {
  const [isCovered, setCovered] = useState(false)
  cover = setCovered
  return (
    <CoveredScreens value={isCovered}>
      <Pairing />
    </CoveredScreens>
  )
}

test('a question waits while something covers the page that asks it, also when people come back', () => {
  const { container } = renderScreens(
    { Coverable, Account: null },
    { beside: <OverlayStack>{null}</OverlayStack> },
  )
  askToRetry()
  act(() => cover(true))
  expect(dialogs()).toEqual([])
  // Focus comes back while the page is still covered. No focus listener is registered in that
  // state, so the question stays hidden until the cover goes.
  act(() => container.navigate('Account'))
  act(() => container.goBack())
  expect(dialogs()).toEqual([])
  act(() => cover(false))
  expect(dialogs()).toEqual(['No powerTry again'])
})

test('work hears that its screen has gone before an answer came', async () => {
  const container = openApp()
  const answered = askToRetry()
  await act(async () => container.goBack())
  expect([answered.mock.calls, dialogs()]).toEqual([[['left']], []])
  // The panels are no longer in use, so the question is never drawn and resolves at once with
  // 'left'.
  const late = askToRetry()
  await act(async () => {})
  expect(late.mock.calls).toEqual([['left']])
})
