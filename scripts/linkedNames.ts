import { execFileSync } from 'node:child_process'
import { globSync, readFileSync } from 'node:fs'

type Libraries = { modules: { packageName: string }[]; dependencies: object }

/** All names in the native code that gets into a phone's app, the names of its modules among them. */
export function linkedNames(platform: 'android' | 'ios') {
  const ask = (what: string, system: string): Libraries =>
    JSON.parse(
      execFileSync('expo-modules-autolinking', [what, '--platform', system, '--json'], {
        encoding: 'utf8',
      }),
    )
  const { modules } = ask('resolve', platform === 'ios' ? 'apple' : 'android')
  const { dependencies } = ask('react-native-config', platform)
  const libraries = new Set(['react-native', ...Object.keys(dependencies)])
  for (const { packageName } of modules) libraries.add(packageName)

  const sources = platform === 'ios' ? '**/*.{h,m,mm,cpp,swift}' : '**/*.{h,cpp,java,kt}'
  const names = new Set<string>()
  for (const library of libraries) {
    const cwd = `node_modules/${library}`
    for (const file of globSync(sources, { cwd, exclude: ['**/node_modules'] }))
      for (const name of readFileSync(`${cwd}/${file}`, 'utf8').match(/\w+/g) ?? [])
        names.add(name.replace(/^RCT/, ''))
  }
  // Others only look whether it is there.
  names.delete('ExpoGo')
  return names
}
