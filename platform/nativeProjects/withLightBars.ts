import { CodeGenerator, type ConfigPlugin, withMainApplication } from 'expo/config-plugins'

const delegate = 'androidx.appcompat.app.AppCompatDelegate'

/**
 * The window picks the colours of the bar with Android's buttons as it opens. `userInterfaceStyle` in
 * `app.json` comes too late for that, and leaves a dark bar below the app on a phone with a dark look.
 */
const withLightBars: ConfigPlugin = config =>
  withMainApplication(config, config => {
    config.modResults.contents = CodeGenerator.mergeContents({
      src: config.modResults.contents,
      tag: 'light-bars',
      comment: '//',
      anchor: /super\.onCreate\(\)/,
      offset: 1,
      newSrc: `    ${delegate}.setDefaultNightMode(${delegate}.MODE_NIGHT_NO)`,
    }).contents
    return config
  })

export default withLightBars
