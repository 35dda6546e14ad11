/*
 * Tries to place a monthly order without accepting the terms, then accepts them, chooses a day and
 * places it. At the end the request that reached the shop service is compared with the
 * confirmation on the page, so that both speak of the same date.
 */
import { expect, test } from './pelto.ts'
import { putSerumIntoCart, signInAsMaya } from './steps.ts'

test('a customer has a product sent every month on a day of her own, once she accepts the terms', async ({
  page,
  sandbox,
}) => {
  await signInAsMaya(page)
  await putSerumIntoCart(page)
  await page.getByRole('checkbox', { name: /Send every month/ }).click()
  await page.getByRole('button', { name: 'Checkout' }).click()
  await page.getByRole('radio', { name: 'Every month, from a day that I choose' }).click()
  await page.getByRole('button', { name: 'Continue' }).click()

  const place = page.getByRole('button', { name: 'Place my order' })
  const code = page.getByRole('textbox', { name: 'Security code' })
  await code.fill('123')
  await place.click()
  await page.getByRole('alert').filter({ hasText: 'accept the terms' }).waitFor()
  await page.getByRole('button', { name: /^Recurring order/ }).click()
  await page.getByRole('combobox', { name: 'Day of the month' }).click()
  await page.getByRole('radio', { name: '20' }).click()
  await page.getByRole('checkbox', { name: /accept them/ }).click()
  await page.getByRole('button', { name: 'Continue' }).click()
  await expect(page.getByText('Then on the 20th of every month')).toBeVisible()
  // The order has a new price, and the card is still the same.
  await expect(code).toHaveValue('123')
  await place.click()

  await expect(page.getByText(/^Subscription number: \d+/)).toBeVisible()
  const requests = await sandbox.requests('/site/shop-service/api/v2/zrm')
  const sent = requests.filter(({ method }) => method === 'POST').map(({ body }) => body)
  // Just one POST may have arrived; one from the refused attempt would make the list longer. This
  // check also bears out the cast on the next line.
  expect(sent).toEqual([{ zrm: expect.objectContaining({ DeliveryDate: expect.any(String) }) }])
  const [{ zrm }] = sent as [{ zrm: { DeliveryDate: string } }]
  const day = new Date(zrm.DeliveryDate)
  // Read in UTC, as the day is below: midnight UTC on the 20th is still the 19th in places further
  // west.
  const month = day.toLocaleDateString('en', { month: 'short', timeZone: 'UTC' })
  expect(day.getUTCDate()).toBe(20)
  // The month comes from the request, so the test holds in whatever month it runs.
  await expect(page.getByText(`on ${month} 20th.`)).toContainText('on the 20th of every month')
})
