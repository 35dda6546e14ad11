import { type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins'

/**
 * What Android asks of an app that looks for devices. Up to version 11 that counts as finding out
 * where the phone is. Later on it doesn't, for an app that says it never does so.
 */
const permissions = {
  BLUETOOTH: { 'android:maxSdkVersion': '30' },
  BLUETOOTH_ADMIN: { 'android:maxSdkVersion': '30' },
  // A library asks for it on all versions. Expo's build would take that, unless it is replaced.
  ACCESS_FINE_LOCATION: { 'android:maxSdkVersion': '30', 'tools:node': 'replace' },
  BLUETOOTH_SCAN: { 'android:usesPermissionFlags': 'neverForLocation' },
  BLUETOOTH_CONNECT: {},
}

/** `app.json` can only name permissions. These have conditions, too. */
const withBluetoothPermissions: ConfigPlugin = config =>
  withAndroidManifest(config, config => {
    const { manifest } = config.modResults
    const ours = Object.entries(permissions).map(([name, conditions]) => ({
      $: { 'android:name': `android.permission.${name}`, ...conditions },
    }))
    const names = ours.map(({ $ }) => $['android:name'])
    const others = (manifest['uses-permission'] ?? []).filter(
      ({ $ }) => !names.includes($['android:name']),
    )
    manifest['uses-permission'] = [...others, ...ours]
    return config
  })

export default withBluetoothPermissions
