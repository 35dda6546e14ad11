import { linkTarget } from './deepLinks'

const source = { source: 'deeplink' }

test.each([
  ['pelto://product/01001234', false, 'Product Detail', { initialSku: '01001234' }],
  ['pelto://product', false, 'Product Detail', { initialSku: '' }],
  [
    'pelto://promotion/winter-glow',
    false,
    'Products',
    { screen: 'PromotionalProducts', initial: false, params: { identifier: 'winter-glow' } },
  ],
  ['pelto://selfieTimeline/7', false, 'MyProfile', source],
  ['pelto://selfieTimeline/7', true, 'Selfie Timeline', source],
  ['pelto://skinConsultation', true, 'SkinConsultationFeature', source],
  ['myProfile', false, 'MyProfile', source],
  ['pelto://MYPROFILE', false, 'Home', source],
  ['pelto://constructor', false, 'Home', source],
  ['pelto://', false, 'Home', source],
  ['https://web.example/pelto/devices', false, 'Home', source],
])('%s, signed in: %s, opens %s', (link, isAuthenticated, route, params) => {
  expect(linkTarget(link, isAuthenticated)).toEqual({ route, params })
})
