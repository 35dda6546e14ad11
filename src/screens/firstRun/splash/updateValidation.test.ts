/*
 * Sets a configuration and a phone, then checks what updateValidation makes of the two.
 */
import { setConfigurations } from '@qv/services/configuration/configurationStore'
import { updateValidation } from './updateValidation'

/**
 * The mandatory flag comes once as a word and once as a boolean, and Android has no store address,
 * hence the empty string expected below.
 */
const configuration = {
  PELTO_IOS_LATEST_BUILD_NO: '121',
  PELTO_ANDROID_LATEST_BUILD_NO: '90',
  PELTO_IOS_UPDATE_MANDATORY: 'false',
  PELTO_ANDROID_UPDATE_MANDATORY: true,
  URL_PELTO_IOS_APP: 'https://ios.example',
}

// In the last row build 120 is behind the iOS number 121 but ahead of Android's 90.
test.each([
  ['ios', 120, [true, false, 'https://ios.example']],
  ['ios', 121, [false, false, 'https://ios.example']],
  ['android', 89, [true, true, '']],
  ['android', 120, [false, true, '']],
] as const)('on %s, build %i is compared with its own store', async (platform, build, expected) => {
  setConfigurations(configuration)
  bench.phone({ platform, build })
  // Compares by position, so it depends on the order of the returned fields.
  expect(Object.values(await updateValidation())).toEqual(expected)
})

test.each(['', undefined, 'next'])('the latest build %p offers nothing', async latest => {
  setConfigurations({ PELTO_IOS_LATEST_BUILD_NO: latest })
  bench.phone({ platform: 'ios', build: 1 })
  expect((await updateValidation()).hasNewVersionAvailable).toBe(false)
})
