import { accessibility } from '@pelto/services/accessibility'
import { colors, Icon, IconName, textStyles } from '@qv/mobile-ui'
import { Pressable, StyleSheet, Text, View } from 'react-native'
import type { AccountPageOption } from './accountPage'

type Props = {
  options: AccountPageOption[]
  isSignedIn: boolean
  onPress: (option: AccountPageOption) => void
}

export const OptionList = ({ options, isSignedIn, onPress }: Props) => (
  <View style={styles.list} {...accessibility('account-options-container')}>
    {options.map(
      (option, index) =>
        option.enabled &&
        (isSignedIn || !option.login_required) && (
          <Pressable
            key={option.accessibility_label}
            accessibilityRole={option.is_external_link ? 'link' : 'button'}
            style={({ pressed }) => [
              styles.option,
              index < options.length - 1 && styles.ruled,
              pressed && styles.pressed,
            ]}
            onPress={() => onPress(option)}
            {...accessibility(`${option.accessibility_label}-btn`)}
          >
            <Text style={styles.label} {...accessibility(`${option.accessibility_label}-txt`)}>
              {option.option_label}
            </Text>
            <View {...accessibility('caret-icon')}>
              <Icon iconName={IconName.CARET} color={colors.neutral800} size={24} />
            </View>
          </Pressable>
        ),
    )}
  </View>
)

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
