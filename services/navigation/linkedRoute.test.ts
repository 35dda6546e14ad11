/*
 * Checks what `linkedRoute` lets through from a link that anybody may have written. The first
 * table follows a route name and its parameters to what a screen would receive: unchanged,
 * reduced, dropped or led to My Profile. The second lists routes for which nothing comes back,
 * whatever the parameters.
 */
import { linkedRoute } from './linkedRoute'

// A tab's parameters pass whole or not at all: "PromotionalProducts" is among the allowed pages,
// "RoutineDetails" is not, and `state` is refused whatever it holds. "Checkout" has no reader of
// its own, so `{ step: 2 }` arrives as given.
test.each([
  ['SignUp', { afterSignUpNav: 'Home', goBack: 7 }, 'SignUp', { afterSignUpNav: 'Home' }],
  [
    'SignUp',
    { afterSignUpNav: 'Products', afterSignUpParam: { screen: 'PromotionalProducts' } },
    'SignUp',
    { afterSignUpNav: 'Products', afterSignUpParam: { screen: 'PromotionalProducts' } },
  ],
  [
    'SignUp',
    { afterSignUpNav: 'Routine', afterSignUpParam: { screen: 'RoutineDetails' } },
    'SignUp',
    { afterSignUpNav: 'Routine' },
  ],
  [
    'SignUp',
    { afterSignUpNav: 'Products', afterSignUpParam: { screen: 'DeviceOverview' } },
    'SignUp',
    { afterSignUpNav: 'Products' },
  ],
  [
    'SignUp',
    { afterSignUpNav: 'Devices', afterSignUpParam: { state: { routes: [{ name: 'RENAME' }] } } },
    'SignUp',
    { afterSignUpNav: 'Devices' },
  ],
  ['Product Detail', { initialSku: '01', productId: {} }, 'Product Detail', { initialSku: '01' }],
  ['Account', { screen: 'AccountInformation', params: { screenTitle: {} } }, 'Account', undefined],
  ['Routine', { screen: 'RoutineDetails', params: { steps: 4 } }, 'Routine', undefined],
  ['DEVICE_MANAGEMENT_STACK', { screen: 'DEVICE_RENAME' }, 'DEVICE_MANAGEMENT_STACK', undefined],
  ['DEVICE_PAIRING_STACK', { screen: 'DEVICE_PREPARE' }, 'DEVICE_PAIRING_STACK', undefined],
  ['AWARD_STACK', { screen: 'AWARD_DETAILS' }, 'TabNavEntry', { screen: 'MyProfile' }],
  ['SkinConsultationFeature', {}, 'TabNavEntry', { screen: 'MyProfile' }],
  ['Checkout', { step: 2 }, 'Checkout', { step: 2 }],
])('a link to %s with %j opens %s with %j', (linked, given, name, params) => {
  // `toEqual` takes a key that is undefined for a missing one: `goBack: 7` is read as undefined,
  // which matches a row without `goBack`.
  expect(linkedRoute(linked, given)).toEqual({ name, params })
})

test.each([
  'Maintenance',
  'WebView Container',
  'HELP_STACK',
  'RUN_TREATMENT_STACK',
  'RUN_ROUTINE_STACK',
])('no link opens %s', name => expect(linkedRoute(name, {})).toBeUndefined())
