/*
 * Checks that forgetPerson reports no error when deviceEngine is undefined, a case the callback
 * registered in connections.ts allows for.
 */
import { Logger } from '@qv/services/logging/datadogLogger'
import { forgetPerson } from '@qv/services/signIn/session'
import './connectionEvents'

jest.mock('@qv/platform/deviceEngine', () => ({ deviceEngine: undefined }))

test('a sign-out reports no error on a phone without the device engine', async () => {
  const reported = jest.spyOn(Logger, 'error')
  await forgetPerson()
  expect(reported).not.toHaveBeenCalled()
})
