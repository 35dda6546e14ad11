import { CodeGenerator, type ConfigPlugin, withMainActivity } from 'expo/config-plugins'

const isOld =
  'savedInstanceState != null || (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0'

/**
 * Android opens an app that it has ended with the link that had once started it, also when people come
 * back by the recent apps. A link that somebody follows just now arrives by itself.
 */
const withFreshLinks: ConfigPlugin = config =>
  withMainActivity(config, config => {
    config.modResults.contents = CodeGenerator.mergeContents({
      src: config.modResults.contents,
      tag: 'fresh-links',
      comment: '//',
      anchor: /super\.onCreate\(/,
      offset: 0,
      newSrc: `    if (${isOld}) intent.data = null`,
    }).contents
    return config
  })

export default withFreshLinks
