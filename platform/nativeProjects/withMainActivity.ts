import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins'

/** Android 16 turns apps on a tablet whatever they say, unless they say this as well. */
const staysUpright = {
  'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
  'android:value': 'true',
}

/** What `app.json` can't say of the app's window. */
const withMainActivity: ConfigPlugin = config =>
  withAndroidManifest(config, config => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults)
    // With another font size Android would begin the app anew. React Native measures its texts again.
    const changes = new Set(activity.$['android:configChanges']?.split('|')).add('fontScale')
    activity.$['android:configChanges'] = [...changes].join('|')
    Object.assign(activity, { property: [{ $: staysUpright }] })
    return config
  })

export default withMainActivity
