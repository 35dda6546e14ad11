import { cmsClient } from '@pelto/services/cms/cmsClient'
import { setConfigurations } from '@pelto/services/configuration/configurationStore'
import { getHostedOktaSignInActive } from '@pelto/services/globalVariables/globalStore'
import { setLocalization } from '@pelto/services/localization/localization'
import { useAuthStore } from '@pelto/services/signIn/authStore'
import { renderScreens } from '@pelto/testing/renderScreens'
import { useOverlayStore } from '@qv/mobile-ui'
import { act, fireEvent, screen } from '@testing-library/react'
import { MyProfile } from './MyProfile'
import { MyProfileCard } from './MyProfileCard'
import { FETCH_ALL_MY_PROFILE, type ProfileCardEntry } from './profilePage'
import { SignInPrompt } from './SignInPrompt'

const aCard = (card: Partial<ProfileCardEntry>) =>
  ({
    title: 'A card',
    key: 'skin-consultation',
    navigation_reference: 'SkinConsultationFeature',
    root_nav: 'skin-profile',
    complete_sections: '{completedSections} of 4',
    complete_status: 'completed',
    ...card,
  }) as ProfileCardEntry

const consultation = aCard({})
const tool = aCard({ key: 'selfie-timeline', navigation_reference: 'Selfie Timeline' })
const profileData = { 'skin-profile': { completedSections: 3, numberOfSections: 4 } }

function openPage(item: ProfileCardEntry) {
  const { container } = renderScreens({
    'My Profile Home': (
      <>
        <MyProfileCard item={item} index={0} profileData={profileData} />
        <SignInPrompt />
      </>
    ),
    SkinConsultationFeature: null,
    'Selfie Timeline': null,
  })
  return container
}

const pressCard = () => fireEvent.click(screen.getByTestId('my-profile-card-0'))

beforeEach(() => {
  setConfigurations({ FORCE_SIGN_IN_SKIN_CONSULT: false })
  useAuthStore.setState(useAuthStore.getInitialState(), true)
  useOverlayStore.getState().clearOverlays()
})

test.each([
  ['a visitor', 'a consultation', false, false, consultation, true, undefined],
  [
    'a visitor who must sign in',
    'a consultation',
    false,
    true,
    consultation,
    false,
    '0 of 4 completed',
  ],
  ['a visitor', 'a tool', false, false, tool, false, undefined],
  ['a signed-in person', 'a consultation', true, true, consultation, true, '3 of 4 completed'],
  ['a signed-in person', 'a tool', true, true, tool, true, undefined],
])('%s presses %s', (_who, _what, isAuthenticated, forced, item, opens, progress) => {
  setConfigurations({ FORCE_SIGN_IN_SKIN_CONSULT: forced })
  useAuthStore.setState({ isAuthenticated })
  const container = openPage(item)
  expect(screen.queryByText(/completed/)?.textContent).toBe(progress)

  pressCard()
  expect(container.getCurrentRoute()?.name).toBe(
    opens ? item.navigation_reference : 'My Profile Home',
  )
  expect(useOverlayStore.getState().overlays).toHaveLength(opens ? 0 : 1)
  if (opens) {
    const params = { profileData, originPath: 'My Profile Home' }
    expect(container.getCurrentRoute()?.params).toEqual(params)
  }
})

test('a card that leads nowhere says so', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(window, 'alert').mockImplementation(() => {})
  openPage(aCard({ navigation_reference: null }))
  pressCard()
  expect(window.alert).toHaveBeenCalledWith('Alert\n\nNavigation reference not defined')
})

test('the app checks nothing while a visitor may be signing in, and goes on afterwards', () => {
  const container = openPage(consultation)
  expect(getHostedOktaSignInActive()).toBe(true)
  act(() => container.navigate('Selfie Timeline'))
  expect(getHostedOktaSignInActive()).toBe(false)
  act(() => container.goBack())
  expect(getHostedOktaSignInActive()).toBe(true)
})

test('a page without content still lets a visitor sign in', async () => {
  cmsClient.writeQuery({
    query: FETCH_ALL_MY_PROFILE,
    variables: { locale: 'US-en' },
    data: { result: { items: [] } },
  })
  await setLocalization('US', 'en')
  renderScreens({ MyProfile })
  await screen.findByText('already have an account?')
  expect(screen.queryByTestId('my-profile-error')).toBeNull()
})
