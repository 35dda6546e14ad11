/*
 * Checks where the links of pushes and in-app messages lead, and how often they are followed. A
 * bare Home screen runs the hook, bench sends the events, and the result is read from the
 * navigator's routes. A link comes either live, while the hook listens, or out of storage, when it
 * was kept before the page was there. Storage, sign-in state and the banner's calls are reset
 * before each test.
 */
import { keepOpenedLinks } from '@pelto/navigation/startSignedInServices'
import { BannerContext } from '@pelto/screens/banner/BannerProvider'
import { getStorageItem, StorageKey, setStorageItem } from '@qv/services/navigation/storedLink'
import { InsiderNotificationManager } from '@qv/services/push'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { renderScreens } from '@qv/testing/renderScreens'
import { act, waitFor } from '@testing-library/react'
import { useIncomingLinks } from './useIncomingLinks'

const show = jest.fn()

function Links() {
  useIncomingLinks()
  return null
}

/**
 * Made once, so that a new render of Home does not give the context a new value and render its
 * readers again.
 */
const banner = { show }
const Home = () => (
  <BannerContext.Provider value={banner}>
    <Links />
  </BannerContext.Provider>
)

/**
 * The other screens need no content: the tests only look for their names in the routes.
 */
const openHome = () =>
  renderScreens({
    Home,
    Devices: null,
    MyProfile: null,
    'Selfie Timeline': null,
    SkinConsultationFeature: null,
  })

const storedLink = () => getStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, '')

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  bench.reset()
  localStorage.clear()
  show.mockClear()
  // With true the state is replaced, not merged, so nothing set by an earlier test stays.
  useAuthStore.setState(useAuthStore.getInitialState(), true)
})
afterEach(() => jest.restoreAllMocks())

test('the link of an earlier message is followed once', async () => {
  await setStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, 'pelto://devices')
  const first = openHome()
  await waitFor(() => expect(first.routes()).toEqual(['Home', 'Devices']))
  // The hook empties the storage before it follows the link, so once Devices is open this already
  // holds.
  expect(await storedLink()).toBe('')
  first.unmount()
  const second = openHome()
  // Gives the second page time to read the storage. Without it, the check could pass before a link
  // had been followed at all.
  await act(async () => {})
  expect(second.routes()).toEqual(['Home'])
})

test.each(['url', '^d'])(
  'a push that has opened the app leads to its page, by its %s',
  async field => {
    useAuthStore.setState({ isAuthenticated: true })
    // The tap comes before the hook listens, so the event has to wait for its listener.
    bench.tapPush({ extras: { [field]: 'pelto://skinConsultation' } })
    const { routes } = openHome()
    await waitFor(() => expect(routes()).toEqual(['Home', 'SkinConsultationFeature']))
  },
)

test('an in-app message that has opened the app leads to its page', async () => {
  bench.inAppMessage({ ins_dl_url_scheme: 'pelto://devices' })
  const links = keepOpenedLinks()
  // The link must be in storage before Home opens, so that it is the stored link that gets
  // followed.
  await waitFor(async () => expect(await storedLink()).toBe('pelto://devices'))
  const { routes } = openHome()
  await waitFor(() => expect(routes()).toEqual(['Home', 'Devices']))
  links.remove()
})

test('a link is judged by who is signed in when it is followed', () => {
  const { container, routes } = openHome()
  const tap = () => act(() => bench.tapPush({ extras: { url: 'pelto://selfieTimeline' } }))
  tap()
  // A visitor lands on MyProfile, and the same link leads to Selfie Timeline after sign-in. The
  // listeners must therefore not go on with the sign-in state of the first render.
  expect(routes()).toEqual(['Home', 'MyProfile'])
  act(() => container.goBack())
  act(() => useAuthStore.setState({ isAuthenticated: true }))
  tap()
  expect(routes()).toEqual(['Home', 'Selfie Timeline'])
})

test('the first of a push’s links counts, and a push in the foreground shows the banner', () => {
  const { routes } = openHome()
  act(() => bench.push({ title: 'New', alert: 'Your order is on its way' }))
  bench.appState('background')
  act(() => bench.push({ alert: 'Unseen' }))
  bench.appState('active')
  // Only the message is compared, as show also gets the event. The push sent in the background is
  // absent.
  expect(show.mock.calls.map(([message]) => message)).toEqual(['Your order is on its way'])

  // The url wins although deep_link stands first in the payload, so the order of the keys does not
  // decide.
  act(() => bench.tapPush({ extras: { deep_link: 'pelto://myProfile', url: 'pelto://devices' } }))
  expect(routes()).toEqual(['Home', 'Devices'])
})

test('an opened message is followed once, though two listeners hear of it and a third stores it', async () => {
  InsiderNotificationManager.init('pelto', 'group')
  const { container, routes } = openHome()
  const opened = jest.fn()
  container.addListener('state', opened)
  act(() => bench.inAppMessage({ data: { ins_dl_url_scheme: 'pelto://devices' } }))
  // Does what the root navigator does with an opened message. If this were left in storage, the
  // next home page would follow the link again.
  await setStorageItem(StorageKey.RNINSIDER_DEEPLINK_URL, 'pelto://devices')
  await waitFor(() => expect(routes()).toEqual(['Home', 'Devices']))
  // The routes alone might hide a second navigation to the same page, so the changes of state are
  // counted.
  expect(opened).toHaveBeenCalledTimes(1)
  expect(await storedLink()).toBe('')
})

test('nothing is followed for a page that has gone', async () => {
  const { unmount } = openHome()
  unmount()
  const { routes } = openHome()
  act(() => bench.tapPush({ extras: { url: 'pelto://devices' } }))
  expect(routes()).toEqual(['Home', 'Devices'])
})
