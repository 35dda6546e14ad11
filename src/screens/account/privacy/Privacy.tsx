import { colors, SettingSwitch, textStyles } from '@qv/mobile-ui'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { FailureMessage } from '@qv/mobile-ui/page/FailureMessage'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { OrderReader } from './privacyPreferences'
import { type Preference, usePrivacyPreferences } from './usePrivacyPreferences'

// The CMS has no texts for these.
const texts = {
  heading: 'Privacy',
  contact: 'Opt in to be contacted by a Orvanta Brand Representative',
  sharing: 'Select the users below with which to share your order information.',
}
const titles: Record<OrderReader, string> = {
  'D-1': 'Sponsor',
  'D-2': 'Group Leaders',
  'D-3': 'Upline Brand Representatives',
}

/** Who may write to the person, and who sees what they order. */
export function Privacy() {
  const { isOn, notes, readers, reading, sending, notSaved, change } = usePrivacyPreferences()

  const switchRow = (preference: Preference, label: string, name: string) => (
    <>
      <View style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <SettingSwitch
          aria-label={name}
          value={isOn[preference] ?? false}
          disabled={sending.includes(preference)}
          onValueChange={() => change(preference)}
        />
      </View>
      {notSaved === preference && <FailureMessage />}
    </>
  )

  return (
    <ScrollView contentContainerStyle={styles.content}>
      {reading && <PageBusy label="privacy-activity-indicator" />}
      <Heading style={styles.heading}>{texts.heading}</Heading>
      {switchRow('contact', texts.contact, texts.contact)}
      {readers.length > 0 && <Text style={styles.sharing}>{texts.sharing}</Text>}
      {readers.map(reader => (
        <View key={reader} style={styles.block}>
          <Heading level={3} style={styles.title}>
            {titles[reader]}
          </Heading>
          {switchRow(reader, notes[reader] ?? '', titles[reader])}
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingBottom: 32 },
  heading: {
    marginVertical: 24,
    ...textStyles.pageTitleBold,
    textAlign: 'center',
    color: colors.primaryBlack,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  label: { width: '75%', ...textStyles.bodyMedium, color: colors.primaryBlack },
  sharing: {
    marginTop: 32,
    marginBottom: 20,
    ...textStyles.bodyMedium,
    textAlign: 'center',
    color: colors.neutral70,
  },
  block: { gap: 6, paddingVertical: 20, borderTopWidth: 1, borderTopColor: colors.neutral40 },
  title: { ...textStyles.bodyLargeBold, color: colors.primaryBlack },
})
