/** @jest-environment ./testing/testEnvironment.cjs */

import { initContentStackData } from '@qv/device-records/referenceData/initContentStackData'
import { sound } from '@qv/platform/sound'
import { cmsClient } from '@qv/services/cms/cmsClient'
import { readTestContent } from '@qv/testing/readTestContent'
import { renderScreens } from '@qv/testing/renderScreens'
import { startTestSandbox, type TestSandbox } from '@qv/testing/startTestSandbox'
import { fireEvent, screen, waitFor } from '@testing-library/react'
import { CorvessaSoundSelectionScreen } from './CorvessaSoundSelectionScreen'
import { useCorvessaCustomizeRoutineStore } from './customizeRoutineStore'

/**
 * Shared by the two hooks: each test gets a sandbox of its own, and the hook after it closes the
 * same one.
 */
let sandbox: TestSandbox
beforeEach(async () => {
  // The order matters: the test content is read with the sandbox's origin, so the sandbox has to
  // be up first.
  sandbox = await startTestSandbox()
  await readTestContent(sandbox.origin)
  await initContentStackData(cmsClient)
})
afterEach(async () => {
  jest.restoreAllMocks()
  await sandbox.close()
})

const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }))

test('the routine’s sound is heard once it can be stopped, and another one takes its place', async () => {
  // Every load resolves to this one player, so its release count adds up over both sounds.
  const player = { play: async () => {}, pause() {}, release: jest.fn() }
  const load = jest.spyOn(sound, 'load').mockResolvedValue(player)
  // Only one request is to fail, so the refresh further down gets its page.
  const texts = { path: '/cms', contains: 'sound_selection', status: 500, times: 1 }
  await sandbox.control('faults', texts)
  // The stack starts with the sound page on top of the routine's page, so that leaving has a page
  // to go back to.
  const { routes } = renderScreens(
    { CORVESSA_CUSTOMIZE_ROUTINE: null, CORVESSA_SOUND_SELECTION: CorvessaSoundSelectionScreen },
    {
      initialState: {
        index: 1,
        routes: [
          { name: 'CORVESSA_CUSTOMIZE_ROUTINE' },
          { name: 'CORVESSA_SOUND_SELECTION', params: { soundID: 'rain' } },
        ],
      },
    },
  )
  await screen.findByTestId('sound-selection-error')
  // The list is not mounted while the page shows its error, and without the list nothing may be
  // loaded.
  expect(load).not.toHaveBeenCalled()
  await press('Refresh')
  await screen.findByRole('radio', { name: 'Soft rain', checked: true })
  await waitFor(() => expect(load).toHaveBeenCalledTimes(1))
  fireEvent.click(screen.getByRole('radio', { name: 'Harp' }))
  await press('Use this sound')
  await waitFor(() => expect(routes()).toEqual(['CORVESSA_CUSTOMIZE_ROUTINE']))
  // Two releases are expected by the time the page is left: one for the rain that Harp replaced,
  // one for Harp itself.
  expect(player.release).toHaveBeenCalledTimes(2)
  expect(useCorvessaCustomizeRoutineStore.getState().corvessaSound.title).toBe('Harp')
})
