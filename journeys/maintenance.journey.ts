/*
 * Switches maintenance on and off in the content and checks that the app notices on its return to
 * the foreground, and after a reload too.
 */
import { expect, test } from './pelto.ts'
import { lookAround } from './steps.ts'

const downtime = (active: boolean) => ({
  type: 'all_downtime_config',
  entry: { downtime_config_referencesConnection: [{ downtime_active: active }] },
})

test('maintenance that begins while the app rests holds it when it comes back, until it is over', async ({
  page,
  sandbox,
}) => {
  await lookAround(page)

  const comeBack = () =>
    page.evaluate(() => {
      // Going to the background first makes `active` a real change of state.
      bench.appState('background')
      bench.appState('active')
    })
  await sandbox.control('content', downtime(true))
  await comeBack()
  await expect(page.getByTestId(/maintenance/).first()).toBeVisible()

  await page.reload()
  await expect(page.getByTestId(/maintenance/).first()).toBeVisible()
  await sandbox.control('content', downtime(false))
  await comeBack()
  await expect(page.getByText('Look around first')).toBeVisible()
})
