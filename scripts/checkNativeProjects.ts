import { execFile } from 'node:child_process'
import { mkdirSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import path from 'node:path'
import { promisify } from 'node:util'

const run = promisify(execFile)
const folder = path.resolve('build', 'native')

/**
 * All that the projects may ask for. What is missing, Android refuses without a question, and an
 * iPhone ends the app. What is added, such as by a new library, is asked of people for nothing:
 * `app.json` can take it out.
 */
const androidPermissions = [
  'ACCESS_FINE_LOCATION maxSdkVersion=30 node=replace',
  'BLUETOOTH maxSdkVersion=30',
  'BLUETOOTH_ADMIN maxSdkVersion=30',
  'BLUETOOTH_CONNECT',
  'BLUETOOTH_SCAN usesPermissionFlags=neverForLocation',
  'CAMERA',
  'INTERNET',
  'READ_EXTERNAL_STORAGE maxSdkVersion=32',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  'VIBRATE',
  'WRITE_EXTERNAL_STORAGE maxSdkVersion=32',
]
const iPhoneReasons = [
  'NSBluetoothAlwaysUsageDescription',
  'NSCameraUsageDescription',
  'NSFaceIDUsageDescription',
  'NSMicrophoneUsageDescription',
  'NSPhotoLibraryAddUsageDescription',
]

const android = 'android/app/src/main'
const code = `${android}/java/com/orvanta/pelto2`
const resources = `${android}/res/values`
const infoList = 'ios/Pelto/Info.plist'

/** What shows that a library, or a line of `app.json`, has had its say in the projects. */
const traces: [source: string, file: string, trace: RegExp][] = [
  ['expo-localization', `${android}/AndroidManifest.xml`, /supportsRtl="false"/],
  ['expo-localization', infoList, /<key>ExpoLocalization_supportsRTL<\/key>\s*<false\/>/],
  [
    'withMainActivity',
    `${android}/AndroidManifest.xml`,
    // Views keep the density that they were made with.
    /configChanges="(?!\S*\bdensity\b)\S*\blocale\|layoutDirection\|fontScale\|fontWeightAdjustment\|navigation"/,
  ],
  [
    'withLightBars',
    `${code}/MainApplication.kt`,
    /super\.onCreate\(\)(\s*\/\/.*)?\s*\S+\.setDefaultNightMode\(\S+\.MODE_NIGHT_NO\)/,
  ],
  ['withFreshLinks', `${code}/MainActivity.kt`, /intent\.data = null[\s\S]*super\.onCreate\(/],
  [
    'CFBundleAllowMixedLocalizations',
    infoList,
    /<key>CFBundleAllowMixedLocalizations<\/key>\s*<true\/>/,
  ],
  ['react-native-permissions', 'ios/Podfile', /^setup_permissions\(\[\s*'Bluetooth',\s*'Camera'/m],
  [
    'expo-system-ui',
    `${resources}/strings.xml`,
    /"expo_system_ui_user_interface_style"[^>]*>light</,
  ],
  ['expo-splash-screen', `${resources}/styles.xml`, /parent="Theme\.SplashScreen"/],
]

/** The app's own folder once more, but with room for the projects. */
function makeFolder() {
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder, { recursive: true })
  const apart = ['package.json', 'build', 'android', 'ios']
  for (const name of readdirSync('.'))
    if (!name.startsWith('.') && !apart.includes(name))
      symlinkSync(path.resolve(name), path.join(folder, name))
  // Expo may change this one. It has a name of its own, since Jest minds two packages of one name.
  const app = JSON.parse(readFileSync('package.json', 'utf8'))
  writeFileSync(path.join(folder, 'package.json'), JSON.stringify({ ...app, name: 'pelto-native' }))
}

/** Returns what Expo warns of. */
async function writeProjects() {
  makeFolder()
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', NODE_NO_WARNINGS: '1' }
  const { stderr } = await run('expo', ['prebuild', '--no-install', folder], { env })
  return stderr.trim().split('\n').filter(Boolean)
}

const read = (file: string) => readFileSync(path.join(folder, file), 'utf8')

/** Written as in the list above. */
function foundPermissions() {
  const manifest = read(`${android}/AndroidManifest.xml`)
  const marks =
    /<uses-permission |tools:replace=\S+|(android|tools):(name=)?|android\.permission\.|["/>]/g
  return (manifest.match(/<uses-permission .*>/g) ?? [])
    .filter(element => !element.includes('tools:node="remove"'))
    .map(element => element.replace(marks, '').trim())
}

const foundReasons = (file: string) => read(file).match(/\bNS\w*UsageDescription\w*/g) ?? []

/** People read them in their language, so each has all of them. */
const translatedReasons = () =>
  readdirSync('platform/nativeProjects/reasons').map(
    file => `ios/Pelto/Supporting/${path.parse(file).name}.lproj/InfoPlist.strings`,
  )

type Linked = { name: string; version: string; duplicates: { version: string }[] }

/** Only one of two versions gets into an app, and it may be the one that the others cannot work with. */
async function doubledLibraries() {
  const { stdout } = await run('expo-modules-autolinking', ['verify', '--json'])
  const doubled: Linked[] = JSON.parse(stdout).duplicates
  return doubled.flatMap(({ name, version, duplicates }) =>
    duplicates.map(it => `${name} is there in the versions ${version} and ${it.version}`),
  )
}

function compare(found: string[], wanted: string[], where: string) {
  const missing = wanted.filter(it => !found.includes(it)).map(it => `${where} lacks ${it}`)
  const added = found.filter(it => !wanted.includes(it)).map(it => `${where} has an unknown ${it}`)
  return [...missing, ...added]
}

/**
 * Has Expo write the projects from which the phones' apps are built, and looks whether all is in them
 * that the app relies on.
 */
export async function checkNativeProjects(): Promise<void> {
  const problems = [
    ...(await writeProjects()),
    ...(await doubledLibraries()),
    ...compare(foundPermissions(), androidPermissions, 'The Android manifest'),
    ...[infoList, ...translatedReasons()].flatMap(file =>
      compare(foundReasons(file), iPhoneReasons, file),
    ),
    ...traces
      .filter(([, file, trace]) => !trace.test(read(file)))
      .map(([source, file]) => `${file} shows nothing of ${source}`),
  ]
  if (problems.length > 0) throw new Error(problems.join('\n'))
}
