/*
 * Checks where a press on a promotion's button leads: into the shop's tab, to another route, out
 * to the web, or to an alert. The tests share `press`, which draws the promotion on a home screen
 * beside two empty ones, clicks its button and returns the route that is then current.
 */
import { renderScreens } from '@qv/testing/renderScreens'
import { fireEvent, screen } from '@testing-library/react'
import type { ComponentProps } from 'react'
import { Promotion } from './Promotion'

/**
 * Takes just the fields that matter to a test; they are spread over the defaults last, so they
 * win.
 */
function press(promotion: Partial<ComponentProps<typeof Promotion>>) {
  bench.reset()
  const whole = {
    identifier: 'spring',
    name: 'Spring',
    description: 'Everything green',
    buttonText: 'Go',
    forceExternalLinkNav: false,
    navReference: undefined,
    showOverlay: true,
    theme: 'light',
    alignment: 'left',
    ...promotion,
  }
  const { container } = renderScreens({
    Home: <Promotion {...whole} />,
    Products: null,
    Routine: null,
  })
  fireEvent.click(screen.getByText('Go'))
  return container.getCurrentRoute()
}

const identifier = 'spring'

test('a promotion opens its products above the shop’s first page', () => {
  expect(press({ navReference: 'PromotionalProducts' })).toMatchObject({
    name: 'Products',
    params: { screen: 'PromotionalProducts', initial: false, params: { identifier } },
  })
})

test('a promotion opens any other page with its key', () => {
  expect(press({ navReference: 'Routine' })).toMatchObject({
    name: 'Routine',
    params: { identifier },
  })
})

test('a promotion may lead out of the app', () => {
  jest.spyOn(window, 'open').mockReturnValue(null)
  const navReference = 'https://orvanta.example/sun'
  expect(press({ navReference, forceExternalLinkNav: true })?.name).toBe('Home')
  // The lengths of the lists must match too, so exactly one address may have been opened.
  expect(bench.calls('openAddress')).toMatchObject([{ args: [navReference] }])
})

// navReference stays undefined from the defaults, so neither way out has a target.
test.each([false, true])('one that leads nowhere says so (outside: %s)', isOutside => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  jest.spyOn(window, 'alert').mockReturnValue()
  expect(press({ forceExternalLinkNav: isOutside })?.name).toBe('Home')
  expect(bench.calls('nativeAlert')).toMatchObject([{ args: ['', 'This page cannot be opened.'] }])
})
