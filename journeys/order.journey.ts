/*
 * Takes a signed-in customer from a filled cart to a numbered order in several ways: with the card
 * already on the account, with a new card, with PayPal, and by way of a bank page that is left
 * halfway. In the journeys with the bank, the security code steers the payment: `001` is declined,
 * and `003` brings up a frame that waits for `Pay now`. The order number on the page is the sign
 * that an order went through.
 */
import { expect, test } from './pelto.ts'
import { putSerumIntoCart, signInAsMaya } from './steps.ts'

test('a customer orders with a code, pays at their bank, and finds their cart empty', async ({
  page,
}) => {
  await signInAsMaya(page)
  await putSerumIntoCart(page)
  await page.getByRole('button', { name: 'Checkout' }).click()

  await page.getByRole('button', { name: /^Shipping method/i }).click()
  await page.getByText(/^Express delivery/).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByTestId('review-shipping')).toContainText('$18.50')
  await page.getByRole('button', { name: 'Enter a promotional code' }).click()
  await page.getByRole('textbox', { name: 'Enter a promotional code' }).fill('GLOW10')
  await page.getByRole('button', { name: 'Apply' }).click()
  await expect(page.getByTestId('review-subtotal')).toContainText('$85.95')

  const place = page.getByRole('button', { name: 'Place my order' })
  await page.getByRole('textbox', { name: 'Security code' }).fill('001')
  await place.click()
  // A refusal must leave the checkout usable: the same field takes another code and the same
  // button is pressed again.
  await expect(page.getByRole('alert')).toContainText('declined')
  // With this code the bank asks the owner of the card.
  await page.getByRole('textbox', { name: 'Security code' }).fill('003')
  await place.click()
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay now' }).click()
  await expect(page.getByText(/^Order number: \d+/)).toBeVisible()
  await page.getByRole('button', { name: 'Start a new order' }).click()
  await expect(page.getByText(/^Your cart is empty/)).toBeVisible()
})

test('a customer pays with a new card, and the next time with PayPal', async ({
  page,
  sandbox,
}) => {
  const openCart = () => page.getByRole('button', { name: /^Cart/ }).click()
  // Searches from within the cart. It works in the cart that `openCart` has opened and in the one
  // that follows `Start a new order`, so the second purchase needs no `openCart`.
  const addSerum = async () => {
    const field = page.getByRole('searchbox')
    await field.fill('radiance')
    await field.press('Enter')
    await page.getByRole('button', { name: 'Radiance serum, 50 ml' }).click()
  }
  // Locators look their element up at each use, so these two serve both orders.
  const place = page.getByRole('button', { name: 'Place my order' })
  const number = page.getByText(/^Order number: \d+/)

  await signInAsMaya(page)
  await openCart()
  await addSerum()
  await page.getByRole('button', { name: 'Checkout' }).click()
  // Presses 20 pixels in from the top left corner, where Playwright would otherwise take the
  // centre.
  await page.getByRole('button', { name: 'Payment, Visa' }).click({ position: { x: 20, y: 20 } })
  await page.getByRole('button', { name: 'American Express' }).click()
  // The keys are the labels of the fields, by which the loop below finds them. The card number is
  // read once more at the end of the test.
  const card = {
    'Name on the card': 'Maya Lindqvist',
    'Card number': '371449635398431',
    'Address Line One': '418 Juniper Lane',
    City: 'Provo',
    'Postal Code': '84601',
  }
  for (const [name, value] of Object.entries(card))
    await page.getByRole('textbox', { name }).fill(value)
  await page.getByRole('combobox', { name: /^Expiry date, Month/ }).click()
  await page.getByRole('radio', { name: '12' }).click()
  await page.getByRole('combobox', { name: /^Expiry date, Year/ }).click()
  // Takes whichever year comes last in the list, so that no fixed year can run out.
  await page.getByRole('radio').last().click()
  await page.getByRole('combobox', { name: 'State' }).click()
  await page.getByRole('radio', { name: 'UT' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByRole('radio', { name: 'American Express' })).toBeChecked()
  await page.getByRole('button', { name: 'Continue' }).click()
  // American Express cards have a code of four digits, not three.
  await page.getByRole('textbox', { name: 'Security code' }).fill('1234')
  await place.click()
  await expect(number).toBeVisible()

  // Leaves the first confirmation, so that `number` can later only mean the second order.
  await page.getByRole('button', { name: 'Start a new order' }).click()
  await addSerum()
  await page.getByRole('button', { name: 'PayPal' }).click()
  await expect(page.getByRole('button', { name: 'Payment, PayPal' })).toBeVisible()
  await place.click()
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay now' }).click()
  await expect(number).toBeVisible()
  // As one string, the requests can be searched at any depth, bodies included, for a card number
  // that must not be there.
  expect(JSON.stringify(await sandbox.requests('/'))).not.toContain(card['Card number'])
})

test('a customer closes the app on the page of their bank, and finds the order paid later', async ({
  page,
  sandbox,
}) => {
  await signInAsMaya(page)
  await putSerumIntoCart(page)
  await page.getByRole('button', { name: 'Checkout' }).click()
  await page.getByRole('textbox', { name: 'Security code' }).fill('003')
  await page.getByRole('button', { name: 'Place my order' }).click()
  // Waits for the button without pressing it: the order has been sent by then, but not paid.
  await page.frameLocator('iframe').getByRole('button', { name: 'Pay now' }).waitFor()

  // Loading the start page again drops all that the app held in memory; only what the browser has
  // stored can lead back to the order.
  await page.goto('/')
  await page.getByRole('button', { name: 'To the order' }).click()
  await page.getByRole('button', { name: 'I have paid already' }).click()
  await page.getByText(/still looking for it/).waitFor()
  // Only now the bank has a word for it.
  await fetch(`${sandbox.origin}/control/orders/last`, {
    method: 'PATCH',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ payment: 'SUCCESS' }),
  })
  // Nothing is pressed after the payment succeeds, so the app has to find out by itself.
  await expect(page.getByText(/^Order number: \d+/)).toBeVisible()
  const orders = await (await fetch(`${sandbox.origin}/control/orders`)).json()
  // A single order shows that coming back took up the first one and did not place another.
  expect(orders).toHaveLength(1)
})
