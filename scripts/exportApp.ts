import { execFile } from 'node:child_process'
import path from 'node:path'
import { promisify } from 'node:util'

const run = promisify(execFile)

/** Builds the app for a platform into `build/`; `app` is the folder of another app to build. */
export async function exportApp(
  platform: 'web' | 'android' | 'ios',
  folder: string = platform,
  app = '.',
): Promise<void> {
  const output = path.resolve('build', folder)
  try {
    await run('expo', ['export', '--platform', platform, '--output-dir', output], {
      cwd: app,
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' },
      maxBuffer: 64 * 1024 * 1024,
    })
  } catch (error) {
    const { stdout = '', stderr = '' } = error as { stdout?: string; stderr?: string }
    throw new Error(`The build for ${platform} failed:\n${stdout}\n${stderr}`)
  }
}
