/*
 * Checks how `linkTarget` turns the text of a link into a route and its parameters, with no
 * navigator involved. Each row gives a link, the sign-in state, and the route and parameters
 * expected.
 */
import { linkTarget } from './deepLinks'

const source = { source: 'deeplink' }
const product = { initialSku: '01001234' }

// The wholly encoded link has no "?" to cut at until it is decoded, so the path is cut a second
// time. In "product/50%" the decoding throws, and the raw path gives "50%". "constructor" exists
// on every plain object, so only an own-key lookup lets it fall to Home.
test.each([
  ['pelto://product/01001234', false, 'Product Detail', product],
  ['pelto://product', false, 'Product Detail', { initialSku: '' }],
  [
    'pelto://promotion/winter-glow',
    false,
    'Products',
    { screen: 'PromotionalProducts', initial: false, params: { identifier: 'winter-glow' } },
  ],
  ['pelto://product/01001234?from=https://mail.example/50%#top', false, 'Product Detail', product],
  ['pelto://product/01001234#top', false, 'Product Detail', product],
  ['pelto%3A%2F%2Fproduct%2F01001234%3Futm_source%3Dmail', false, 'Product Detail', product],
  ['pelto://product/50%', false, 'Product Detail', { initialSku: '50%' }],
  ['pelto://myProfile?utm_source=mail', false, 'MyProfile', source],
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
