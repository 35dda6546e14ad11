/*
 * Shows number, username, name and address of a new account between two lines.
 * `useSignUpDetailsData` supplies the details, which may still be incomplete when this first
 * renders. Each `Row` then keeps its label with an empty value, and fills when the data arrives.
 */
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { accessibility } from '@qv/services/accessibility'
import { useLocalization } from '@qv/services/localization/localization'
import { StyleSheet, Text, View } from 'react-native'
import { useRegionNames } from '../addresses/regionNames'
import { layout } from '../look/theme'
import { useStringsStore } from '../services/strings/stringsStore'
import { accountLines, fillAddress } from './addressLines'
import { styles } from './styles'
import { useSignUpDetailsData } from './useSignUpDetailsData'

/** The new account of somebody who has become a member with their order */
export function SignupDetails() {
  const texts = useStringsStore(s => s.orderConfirmation)
  const nameLabel = useStringsStore(s => s.account.nameLabel)
  const { country } = useLocalization().locale
  const details = useSignUpDetailsData()
  const { id, username, givenName, familyName } = details
  // A missing given or family name is dropped before joining, so no stray space remains.
  const name = [givenName, familyName].filter(Boolean).join(' ')
  const regions = useRegionNames(country)
  // Fields are taken from the details themselves, then from their `address`. In NZ, the street "1
  // High St", the city "Napier" and the code "4110" without a district give "1 High St" and
  // "Napier 4110" on two lines of one value.
  const address = fillAddress(accountLines, country, details, regions).join('\n')
  return (
    <View style={styles.section} {...accessibility('signup-details')}>
      <Heading style={styles.large}>{texts.accountInformationTitle}</Heading>
      <ContentText style={styles.small}>{texts.optionalCompleteSignupText}</ContentText>
      <View style={[layout.horizontalLine, own.line]} />
      <Row label={texts.distributorIdLabel} value={id} testId="signup-id" />
      <Row label={texts.usernameLabel} value={username} testId="signup-username" />
      <Row label={nameLabel} value={name} testId="signup-name" />
      <View style={own.gap} />
      <Row label={texts.addressLabel} value={address} testId="signup-address" />
      <View style={[layout.horizontalLine, own.line]} />
    </View>
  )
}

type RowProps = { label: string | undefined; value: string | null | undefined; testId: string }

/**
 * The value is selectable, so that a member can copy their number. `testId` marks the whole row,
 * so its text in a test is label and value run together.
 */
const Row = ({ label, value, testId }: RowProps) => (
  <View style={[styles.row, own.row]} {...accessibility(testId)}>
    <Text style={[styles.text, styles.label]}>{label}</Text>
    <Text selectable style={[styles.text, styles.value, own.value]}>
      {value}
    </Text>
  </View>
)

const own = StyleSheet.create({
  line: { marginVertical: 8 },
  gap: { height: 8 },
  // What has no room beside its label stands below it, before a word is broken.
  row: { flexWrap: 'wrap', rowGap: 0 },
  value: { flexGrow: 1 },
})
