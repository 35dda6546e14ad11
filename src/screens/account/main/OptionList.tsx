/*
 * Draws the account options as pressable rows and opens the chosen one, either as a route in the
 * app or as a web page. The list decides which rows a visitor may see, and the hook below it
 * decides where a press leads.
 */
import { colors, Icon, IconName, textStyles } from '@qv/mobile-ui'
import { accessibility } from '@qv/services/accessibility'
import { getConfig } from '@qv/services/configuration/configurationStore'
import { useOpenRoute } from '@qv/services/navigation/useOpenRoute'
import { openWebPage } from '@qv/services/webPages/openWebPage'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { AccountPageOption } from './accountPage'

type Props = { options: AccountPageOption[]; isSignedIn: boolean }

export function OptionList({ options, isSignedIn }: Props) {
  const open = useOpenOption()
  return (
    <View style={styles.list} {...accessibility('account-options-container')}>
      {options.map((option, index) => {
        const { option_label } = option
        // An option without an accessibility label is named by its index, so the third gives
        // "2-btn" and "2-txt". The name is also the React key, so labels must differ within one
        // list.
        const name = option.accessibility_label || index
        // A disabled option is hidden from everyone; one that needs a login is hidden only from
        // visitors.
        const isShown = option.enabled && (isSignedIn || !option.login_required)
        if (!isShown || !option_label) return null
        return (
          <Pressable
            key={name}
            accessibilityRole={option.is_external_link ? 'link' : 'button'}
            style={({ pressed }) => [
              styles.option,
              index < options.length - 1 && styles.ruled,
              pressed && styles.pressed,
            ]}
            onPress={() => open(option)}
            {...accessibility(`${name}-btn`)}
          >
            <Text style={styles.label} {...accessibility(`${name}-txt`)}>
              {option_label}
            </Text>
            <View {...accessibility('caret-icon')}>
              <Icon iconName={IconName.CARET} color={colors.neutral800} size={24} />
            </View>
          </Pressable>
        )
      })}
    </View>
  )
}

function useOpenOption() {
  const openRoute = useOpenRoute()
  return ({ navigation_reference: way, option_label, is_external_link }: AccountPageOption) => {
    // A missing reference goes to openRoute too, even on an external option, so the web branch
    // below can rely on having text.
    if (!way || !is_external_link) return openRoute(way, { screenTitle: option_label })
    // A reference that starts with "http" is opened as it stands. Another, such as help/faq, is
    // joined to the configured site by a slash; with no site configured, that missing value itself
    // is passed on.
    const site = getConfig('ORVANTA_URL')
    openWebPage(way.startsWith('http') ? way : site && `${site}/${way}`)
  }
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 20 },
  option: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
  },
  ruled: { borderBottomWidth: 1, borderBottomColor: colors.neutral40 },
  pressed: { opacity: 0.6 },
  label: {
    flex: 1,
    ...textStyles.bodyLarge,
    color: colors.primaryBlack,
  },
})
