import { useShown } from '@qv/mobile-ui/form/useShown'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { useToday } from '@qv/services/useToday'
import type { NavigationProp } from '@react-navigation/native'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { themes } from '../look/theme'
import type { CheckoutRoutes } from '../navigation/screens'
import { Messages } from '../services/messages/Messages'
import { clearMessages, useMessageStore } from '../services/messages/messageStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { useOptionsClient } from '../services/subscription/useOptionsClient'
import { SectionCard } from '../shipping/SectionCard'
import { chooseShipDate, isDayGiven, keepShipDate } from './shipDates'
import { useSubscriptionTexts, useTerms } from './subscriptionTexts'
import { useSubscriptionHelper } from './useSubscriptionHelper'

type Props = { navigation: Pick<NavigationProp<CheckoutRoutes>, 'navigate'> }

/** When the monthly products of an order come, on its summary */
export function SubscriptionSection({ navigation }: Props) {
  const isGiven = useGivenDay()
  const { zrmOptions, smallShipTextFields } = useSubscriptionTexts()
  const { summary, label } = useTerms()
  const isComplete = useSubscriptionStore(s => s.subscriptionComplete)
  const { firstShipTextSmall, recurringShipDayTextSmall } = useSubscriptionHelper()
  const days = [firstShipTextSmall, recurringShipDayTextSmall]
  const dates = [smallShipTextFields?.shipNowTextSmall, ...days].filter(Boolean)
  const agreed = dates.length ? dates : [label]
  // Who has not chosen the day learns of it here.
  const toAgree = isGiven ? [...days.filter(Boolean), summary] : [summary]
  return (
    <View ref={usePlaceOfMessages()}>
      <Messages category="SUBSCRIPTION" isInPlace />
      <SectionCard
        title={zrmOptions}
        icon="PACKAGE_CLOSE"
        isComplete={isComplete}
        onPress={() => navigation.navigate('Edit Subscription')}
        testId="order-subscription"
      >
        {(isComplete ? agreed : toAgree).map(line => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
      </SectionCard>
    </View>
  )
}

/**
 * Whether the market gives the day. It may be another one on a page that was left open, as is today for
 * an order that begins at once.
 */
function useGivenDay(): boolean {
  const options = useOptionsClient()
  const today = useToday()
  const isGiven = options !== undefined && isDayGiven(options)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each day can have another one
  useEffect(() => {
    const { selectedSubscriptionType: type } = useSubscriptionStore.getState()
    if (isGiven) chooseShipDate(options)
    else if (options && type) keepShipDate(options, type)
  }, [options, isGiven, today])
  return isGiven
}

/** A new message comes into view, since what has led to it lies further down. It goes with the page. */
function usePlaceOfMessages() {
  const latest = useMessageStore(
    s => s.messages.findLast(({ category }) => category === 'SUBSCRIPTION')?.ord,
  )
  useEffect(() => () => clearMessages(['SUBSCRIPTION']), [])
  return useShown(latest)
}

const styles = StyleSheet.create({
  line: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
})
