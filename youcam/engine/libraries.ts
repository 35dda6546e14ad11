/*
 * Starts the native libraries and turns a missing one into an answer of false instead of an error.
 * `isInitialized` has no such answer to give, so it goes through `linked` and rejects.
 */
import { skinAnalysis } from '@qv/platform/skinAnalysis'
import { describeError } from '@qv/services/logging/describeError'
import { linked } from './linked'

type Library = { initWith(configuration: unknown): Promise<unknown> }

/** Gives false without the module. */
async function init(library: Library | undefined, configuration: unknown) {
  if (!library) {
    console.error('module not linked')
    return false
  }
  let answer: Promise<unknown>
  try {
    answer = library.initWith(configuration)
  } catch (error) {
    // Reached when the call itself throws, and the answer is then undefined. A promise that
    // rejects later is passed on, and its rejection reaches whoever called `init`.
    console.error('A library was not started', describeError(error))
    return
  }
  return answer
}

export const SkinCareLib = {
  init: (configuration: unknown) => init(skinAnalysis.QVSkinCareLib, configuration),
}

export const PerfectLib = {
  init: (configuration: unknown) => init(skinAnalysis.QVPerfectLibWrapper, configuration),
  isInitialized: async () =>
    linked(skinAnalysis.QVPerfectLibWrapper, 'QVPerfectLibWrapper').isInitialized(),
}
