import { accessibility } from '@pelto/services/accessibility'
import { useFeatureFlagStore } from '@pelto/services/featureToggles/featureFlagStore'
import { toggles } from '@pelto/services/featureToggles/toggles'
import { colors, fontFamily, textStyles } from '@qv/mobile-ui'
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { BiometricToogle } from '../BiometricToogle'
import type { AccountSettingsContent } from './accountSettingsPage'
import type { AccountData } from './readAccountData'

type Props = { page: AccountSettingsContent; account: AccountData }

const identifier = (name: string) => accessibility(`account-settings-${name}`)

export function AccountDetails({ page, account }: Props) {
  const hasBiometrics = useFeatureFlagStore(s => s.isEnabled(toggles.biometricSignIn))
  const { address } = account
  return (
    <ScrollView contentContainerStyle={styles.content} {...identifier('scroll-container')}>
      <Title name="your-account-title" text={page.your_account_title} />
      <View style={styles.box}>
        <Field name="your-account-username" label={page.username_label} value={account.email} />
        {hasBiometrics && <BiometricToogle />}
      </View>

      <Title name="personal-info-title" text={page.personal_information_title} />
      <View style={styles.box}>
        <Field name="personal-info-name" label={page.name_label} value={account.name} />
        <Field
          name="personal-info-preferred-name"
          label={page.preferred_name_label}
          value={account.preferredName}
        />
      </View>
      <View style={styles.box}>
        <Field name="personal-info-address" label={page.address_label}>
          <Text style={styles.description} {...identifier('personal-info-address-description')}>
            {page.address_description}
          </Text>
          <Value name="personal-info-address-line-1" text={address?.line1} />
          <Value name="personal-info-address-line-2" text={address?.line2} />
          <Value name="personal-info-address-country" text={address?.country} />
        </Field>
      </View>
      <View style={styles.box}>
        <Field name="personal-info-gender" label={page.gender_label} value={account.gender} />
      </View>
      <View style={styles.box}>
        <Field
          name="personal-info-birthdate"
          label={page.date_birth_label}
          value={account.birthDate}
        />
      </View>
      <View style={styles.box}>
        <Field
          name="personal-info-account-type"
          label={page.account_type_label}
          value={account.accountType}
        />
      </View>
    </ScrollView>
  )
}

const Title = ({ name, text }: { name: string; text: string }) => (
  <Text accessibilityRole="header" style={styles.title} {...identifier(name)}>
    {text}
  </Text>
)

type FieldProps = { name: string; label: string; value?: string | null; children?: ReactNode }

const Field = ({ name, label, value, children }: FieldProps) => (
  <View style={styles.field}>
    <Text style={styles.label} {...identifier(`${name}-label`)}>
      {label}
    </Text>
    <Value name={name} text={value} />
    {children}
  </View>
)

const Value = ({ name, text }: { name: string; text: string | null | undefined }) =>
  text ? (
    <Text style={styles.value} {...identifier(name)}>
      {text}
    </Text>
  ) : null

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 20, paddingBottom: 32 },
  title: {
    marginTop: 20,
    fontFamily: fontFamily.bold,
    fontSize: 18,
    lineHeight: 24,
    color: colors.primaryBlack,
  },
  box: {
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.neutral40,
  },
  field: { gap: 4 },
  label: {
    ...textStyles.bodyMediumBold,
    color: colors.primaryBlack,
  },
  value: {
    ...textStyles.bodyLarge,
    color: colors.neutral70,
  },
  description: {
    marginBottom: 4,
    fontFamily: fontFamily.regular,
    fontSize: 12,
    lineHeight: 16,
    color: colors.neutral70,
  },
})
