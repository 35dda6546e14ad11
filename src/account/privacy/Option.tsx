/*
 * Draws one entry of the privacy list as a button and decides on press where it leads. Label,
 * description and both possible targets come from the option, while a feature flag decides whether
 * the target inside the app may be used. Web addresses go through the shared helper, which logs
 * its own failures.
 */
import { accessibility } from '@pelto/accessibility'
import { useFeatureFlagStore } from '@pelto/featureToggles/featureFlagStore'
import { colors, fontFamily, Icon, IconName } from '@qv/mobile-ui'
import { useNavigation } from '@react-navigation/native'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import { openWebPage } from '../openWebPage'
import type { PrivacySettingsOption } from './privacySettings'

type Props = {
  option: PrivacySettingsOption
  /** Its position in the whole list */
  index: number
}

/** Leads to a page about privacy, in the app or on the web. */
export function Option({ option, index }: Props) {
  // Route names arrive as plain strings in the option, so navigate is typed for any string and the
  // compiler cannot catch an unknown route.
  const navigation = useNavigation<{ navigate: (route: string) => void }>()
  const opensRoutes = useFeatureFlagStore(s => s.isEnabled('cx11_9270'))
  const { label, description, accessibility_label: name, reference, in_app_reference } = option

  function open() {
    // With both targets present, the flag decides: on, the app route wins; off, the web page
    // opens. With neither usable, a press does nothing.
    if (in_app_reference && opensRoutes) navigation.navigate(in_app_reference)
    else if (reference) void openWebPage(reference)
  }

  // The line sits above each entry except index 0, so three entries have two lines between them.
  return (
    <Pressable
      accessibilityRole="button"
      style={({ pressed }) => [styles.option, index > 0 && styles.ruled, pressed && styles.pressed]}
      onPress={open}
      {...accessibility(`${name}-btn`)}
    >
      <View style={styles.title}>
        <Text style={styles.label} {...accessibility(`${name}-label`)}>
          {label}
        </Text>
        {reference ? (
          <View {...accessibility('caret-icon')}>
            <Icon iconName={IconName.CARET} color={colors.primaryBlack} size={24} />
          </View>
        ) : null}
      </View>
      <Text style={styles.description} {...accessibility(`${name}-description`)}>
        {description}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  option: { gap: 4, paddingVertical: 16 },
  ruled: { borderTopWidth: 1, borderTopColor: colors.neutral40 },
  pressed: { opacity: 0.6 },
  title: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: {
    flex: 1,
    fontFamily: fontFamily.semiBold,
    fontSize: 16,
    lineHeight: 22,
    color: colors.primaryBlack,
  },
  description: {
    fontFamily: fontFamily.regular,
    fontSize: 14,
    lineHeight: 20,
    color: colors.neutral70,
  },
})
