import { execFile } from 'node:child_process'
import { globSync } from 'node:fs'
import path from 'node:path'
import { promisify } from 'node:util'

const run = promisify(execFile)

/**
 * Builds the app for a platform into `build/`; `app` is the folder of another app to build.
 * Code for phones stays readable, so that Node can run it, too.
 */
export async function exportApp(
  platform: 'web' | 'android' | 'ios',
  folder: string = platform,
  app = '.',
): Promise<void> {
  const output = path.resolve('build', folder)
  const readable = platform === 'web' ? [] : ['--no-bytecode', '--no-minify']
  try {
    await run('expo', ['export', '--platform', platform, '--output-dir', output, ...readable], {
      cwd: app,
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1' },
      maxBuffer: 64 * 1024 * 1024,
    })
  } catch (error) {
    const { stdout = '', stderr = '' } = error as { stdout?: string; stderr?: string }
    throw new Error(`The build for ${platform} failed:\n${stdout}\n${stderr}`)
  }
}

/** The file with all of the app's code for a phone, once it is built. */
export function phoneBundle(platform: 'android' | 'ios', folder: string = platform) {
  const [file = ''] = globSync(`build/${folder}/_expo/static/js/${platform}/*.js`)
  return file
}
