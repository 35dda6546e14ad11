import { colors, QVButton, textStyles } from '@qv/mobile-ui'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { type AuthUser, useAuthStore } from '@qv/services/signIn/authStore'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { accountTypeName } from '../accountTypeName'
import { BiometricToogle } from '../BiometricToogle'
import { AddressSection } from './AddressSection'
import { commerceBackend, customerBackend } from './accountBackends'
import { GenderSection } from './GenderSection'
import { NameSection } from './NameSection'
import { PasswordSection } from './PasswordSection'
import { Section, type SectionError, Value } from './Section'
import { texts } from './texts'
import { useAccountRecord } from './useAccountRecord'

type SectionName = 'password' | 'name' | 'address' | 'gender'

const nameOf = ({ qjData, user_profile: profile, preferred_username }: AuthUser) =>
  String(
    qjData?.preferredName ||
      profile?.accountNameLocal ||
      profile?.fullName ||
      profile?.preferredName ||
      preferred_username ||
      '',
  )

/** The person's account at one of its two back-ends, changed section by section. */
export function AccountForm({ isCommerce }: { isCommerce: boolean }) {
  const [backend] = useState(isCommerce ? commerceBackend : customerBackend)
  const { record, status, read, keep } = useAccountRecord(backend)
  const isReading = status === 'reading'
  const user = useAuthStore(s => s.user)
  const hasBiometrics = useFeatureFlagStore(s => s.isEnabled(toggles.biometricSignIn))
  const [failure, setFailure] = useState<{ section: SectionName; message: string }>()

  const errorOf = (section: SectionName): SectionError => ({
    error: failure?.section === section ? failure.message : undefined,
    setError: message => setFailure(message ? { section, message } : undefined),
  })

  return (
    <ScrollView
      aria-busy={isReading}
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      <View style={styles.top}>
        <Heading style={styles.heading}>{texts.heading}</Heading>
        {status === 'failed' && (
          <View style={styles.notRead}>
            <Text accessibilityRole="alert" style={styles.notReadText}>
              {texts.notRead}
            </Text>
            <QVButton btnText={texts.tryAgain} variant="outlined" onPress={read} />
          </View>
        )}
        {hasBiometrics && <BiometricToogle />}
      </View>
      <PasswordSection savePassword={backend.savePassword} {...errorOf('password')} />
      {!isCommerce && user && (
        <Section title={texts.name}>
          <Value text={nameOf(user)} />
        </Section>
      )}
      <NameSection
        backend={backend}
        stored={record.names}
        isReading={isReading}
        onSaved={names => keep({ names })}
        {...errorOf('name')}
      />
      <AddressSection
        backend={backend}
        stored={record.address}
        isReading={isReading}
        onSaved={address => keep({ address })}
        readAgain={read}
        {...errorOf('address')}
      />
      <GenderSection
        gender={record.gender}
        saveGender={backend.saveGender}
        onSaved={gender => keep({ gender })}
        {...errorOf('gender')}
      />
      <Section title={texts.birthDate}>
        <Value text={record.birthDate} isReading={isReading} />
      </Section>
      {!isCommerce && user && (
        <Section title={texts.accountType}>
          <Value text={accountTypeName(user.user_profile?.beType)} />
        </Section>
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingBottom: 32 },
  top: { gap: 20, paddingVertical: 20 },
  heading: { ...textStyles.pageTitleBold, color: colors.primaryBlack },
  notRead: { gap: 12, padding: 16, borderRadius: 4, backgroundColor: colors.errorBackground },
  notReadText: { ...textStyles.bodyMedium, color: colors.primaryBlack },
})
