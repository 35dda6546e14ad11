/*
 * Runs Expo's web export as a child process and turns a failure into one error with everything it
 * printed.
 */
import { execFile } from 'node:child_process'
import { promisify } from 'node:util'

const run = promisify(execFile)

/** Builds the browser version of the app into a folder. */
export async function buildWeb(folder = 'build/web'): Promise<void> {
  try {
    await run('expo', ['export', '--platform', 'web', '--output-dir', folder], {
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' },
      maxBuffer: 64 * 1024 * 1024,
    })
  } catch (error) {
    // A failed execFile puts both outputs on its error; errors without them give empty text.
    const { stdout = '', stderr = '' } = error as { stdout?: string; stderr?: string }
    throw new Error(`The browser build failed:\n${stdout}\n${stderr}`)
  }
}
