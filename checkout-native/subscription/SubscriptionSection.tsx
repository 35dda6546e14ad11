import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import type { NavigationProp } from '@react-navigation/native'
import { StyleSheet, Text } from 'react-native'
import { themes } from '../look/theme'
import type { CheckoutRoutes } from '../navigation/screens'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { SectionCard } from '../shipping/SectionCard'
import { useSubscriptionTexts, useTermsSummary } from './subscriptionTexts'
import { useSubscriptionHelper } from './useSubscriptionHelper'

type Props = { navigation: Pick<NavigationProp<CheckoutRoutes>, 'navigate'> }

/** When the monthly products of an order come, on its summary */
export function SubscriptionSection({ navigation }: Props) {
  const texts = useSubscriptionTexts()
  const summary = useTermsSummary()
  const isComplete = useSubscriptionStore(s => s.subscriptionComplete)
  const { firstShipTextSmall, recurringShipDayTextSmall } = useSubscriptionHelper()
  const lines = isComplete
    ? [texts.smallShipTextFields?.shipNowTextSmall, firstShipTextSmall, recurringShipDayTextSmall]
    : [summary]
  return (
    <SectionCard
      title={texts.zrmOptions}
      icon="PACKAGE_CLOSE"
      isComplete={isComplete}
      onPress={() => navigation.navigate('Edit Subscription')}
      testId="order-subscription"
    >
      {lines.filter(Boolean).map(line => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </SectionCard>
  )
}

const styles = StyleSheet.create({
  line: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
})
