/*
 * Lays out the signed-in person's account data, with all labels taken from the CMS page. The
 * username box is written out directly, while the personal boxes are built as plain data by
 * personalBoxes, which drops empty fields and boxes before anything is rendered. Field then draws
 * every entry the same way. Names run through the whole path: they serve as React keys and end up
 * in the test identifiers, so renaming a field also changes those identifiers.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import {
  getCountries,
  getLocalization,
  LocalizationFormat,
} from '@qv/services/localization/localization'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BiometricToogle } from '../BiometricToogle'
import { genderName } from '../genderName'
import type { AccountSettingsPage } from './accountSettingsPage'
import type { AccountData } from './readAccountData'

type Props = { page: AccountSettingsPage; account: AccountData }

/**
 * Puts the common prefix before each name: 'scroll-container' becomes
 * 'account-settings-scroll-container'.
 */
const identifier = (name: string) => accessibility(`account-settings-${name}`)

export function AccountDetails({ page, account }: Props) {
  // Read through a selector, so the biometric switch comes and goes with its flag while the page
  // is open.
  const hasBiometrics = useFeatureFlagStore(s => s.isEnabled(toggles.biometricSignIn))
  return (
    <ScrollView contentContainerStyle={styles.content} {...identifier('scroll-container')}>
      <Heading style={styles.title} {...identifier('your-account-title')}>
        {page.your_account_title}
      </Heading>
      <View style={styles.box}>
        <Field name="your-account-username" label={page.username_label} value={account.email} />
        {hasBiometrics && <BiometricToogle />}
      </View>
      <Heading style={styles.title} {...identifier('personal-info-title')}>
        {page.personal_information_title}
      </Heading>
      {personalBoxes(page, account).map(fields => (
        <View key={fields[0]?.name} style={styles.box}>
          {fields.map(field => (
            <Field key={field.name} {...field} />
          ))}
        </View>
      ))}
    </ScrollView>
  )
}

/** In the language of the app; a country without a market stays a code. */
function countryName(code: string) {
  // Asks for the language alone, without a region, as that is what getCountries is given to choose
  // its labels.
  const countries = getCountries(getLocalization(LocalizationFormat.JUST_LANGUAGE))
  // A code that isn't in the list, say 'XX', is shown as 'XX' and not left blank.
  return countries.find(({ value }) => value === code)?.label ?? code
}

/**
 * A field shows either one value or several lines. The name must be unique within its box, since
 * it is the key there.
 */
type FieldProps = {
  name: string
  label?: string
  description?: string
  value?: string | null
  /** More lines, each with the end of its test identifier */
  lines?: { name: string; text?: string | null }[]
}

/** The boxes of a person's own data that have anything to show */
function personalBoxes(page: AccountSettingsPage, account: AccountData): FieldProps[][] {
  // Without an address all three are undefined. The lines are then empty, and the field remains
  // only if the CMS gives it a label.
  const { line1, line2, country } = account.address ?? {}
  // Each inner list is one bordered box, and the order here is the order on the screen. To put two
  // fields into the same box, place them in the same inner list.
  const boxes: FieldProps[][] = [
    [
      { name: 'name', label: page.name_label, value: account.name },
      {
        name: 'preferred-name',
        label: page.preferred_name_label,
        value: account.preferredName,
      },
    ],
    [
      {
        name: 'address',
        label: page.address_label,
        description: page.address_description,
        lines: [
          { name: 'line-1', text: line1 },
          { name: 'line-2', text: line2 },
          { name: 'country', text: country && countryName(country) },
        ],
      },
    ],
    [
      {
        name: 'gender',
        label: page.gender_label,
        value: account.gender && genderName(account.gender),
      },
    ],
    [{ name: 'birthdate', label: page.date_birth_label, value: account.birthDate }],
    [{ name: 'account-type', label: page.account_type_label, value: account.accountType }],
  ]
  // A label alone is enough, so a person without a gender still sees the heading of that field. A
  // description alone isn't: an address with neither label nor lines is left out even if the CMS
  // describes it.
  const isFilled = ({ label, value, lines }: FieldProps) =>
    label || value || lines?.some(({ text }) => text)
  // Fields are filtered first and boxes second, because a box can become empty only through the
  // first step. The second also guarantees that fields[0], whose name is the key of the box,
  // exists. The prefix turns 'name' into 'personal-info-name', so its value is found as
  // 'account-settings-personal-info-name'.
  return boxes
    .map(fields =>
      fields.filter(isFilled).map(field => ({ ...field, name: `personal-info-${field.name}` })),
    )
    .filter(fields => fields.length > 0)
}

/**
 * The name alone identifies the value, while label, description and lines add an ending. The first
 * address line becomes 'account-settings-personal-info-address-line-1'.
 */
const Field = ({ name, label, description, value, lines = [] }: FieldProps) => (
  <View style={styles.field}>
    <ContentText style={styles.label} {...identifier(`${name}-label`)}>
      {label}
    </ContentText>
    <ContentText style={styles.description} {...identifier(`${name}-description`)}>
      {description}
    </ContentText>
    <ContentText style={styles.value} {...identifier(name)}>
      {value}
    </ContentText>
    {lines.map(line => (
      <ContentText key={line.name} style={styles.value} {...identifier(`${name}-${line.name}`)}>
        {line.text}
      </ContentText>
    ))}
  </View>
)

/**
 * Gaps and margins add up: the second title stands 12 + 20 = 32 below the box before it, and a
 * description has 4 + 4 = 8 between it and the value.
 */
const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 20, paddingBottom: 32 },
  title: { marginTop: 20, ...textStyles.bodyXLargeBold, color: colors.primaryBlack },
  box: { gap: 16, padding: 16, borderWidth: 1, borderRadius: 4, borderColor: colors.neutral40 },
  field: { gap: 4 },
  label: { ...textStyles.bodyMediumBold, color: colors.primaryBlack },
  value: { ...textStyles.bodyLarge, color: colors.neutral70 },
  description: { marginBottom: 4, ...textStyles.bodySmall, color: colors.neutral70 },
})
