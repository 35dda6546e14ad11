// Checks where a released drawer goes, at the edges of each range. With a height of 1000 the
// margin is 50 and Open is 742, so Peek at 230 holds from 181 to 279.
test.each([
  ['Closed', 49, 'Closed'],
  ['Closed', 50, 'Peek'],
  ['Closed', 280, 'Peek'],
  ['Closed', 281, 'Open'],
  ['Peek', 180, 'Closed'],
  ['Peek', 181, 'Peek'],
  ['Peek', 279, 'Peek'],
  ['Peek', 280, 'Open'],
  ['Open', 742, 'Open'],
  ['Open', 741, 'Peek'],
  ['Open', 230, 'Closed'],
] as const)('%s, let go at %s of 1000 points, becomes %s', async (state, lift, next) => {
  // The module measures the window once, as it loads, so the height has to be set before the
  // import.
  Object.defineProperty(document.documentElement, 'clientHeight', { value: 1000 })
  const { DrawerState, nextDrawerState } = await import('./drawerStates')
  expect(DrawerState[nextDrawerState(DrawerState[state], lift)]).toBe(next)
})
