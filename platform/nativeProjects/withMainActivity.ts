import { AndroidConfig, type ConfigPlugin, withAndroidManifest } from 'expo/config-plugins'

/** Android 16 turns apps on a tablet whatever they say, unless they say this as well. */
const staysUpright = {
  'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
  'android:value': 'true',
}

/**
 * Android begins the app anew when one of these changes, unless the app says that it copes: another
 * font size, bold text, and the arrows of a keyboard that is switched on.
 */
const coped = ['fontScale', 'fontWeightAdjustment', 'navigation']

/** What `app.json` can't say of the app's window. */
const withMainActivity: ConfigPlugin = config =>
  withAndroidManifest(config, config => {
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(config.modResults)
    const changes = activity.$['android:configChanges']?.split('|') ?? []
    activity.$['android:configChanges'] = [...new Set([...changes, ...coped])].join('|')
    Object.assign(activity, { property: [{ $: staysUpright }] })
    return config
  })

export default withMainActivity
