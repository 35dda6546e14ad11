import { ShowContext } from '@qv/mobile-ui/form/FormScroll'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import type { NavigationProp } from '@react-navigation/native'
import { type ComponentRef, useContext, useEffect, useEffectEvent, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { themes } from '../look/theme'
import type { CheckoutRoutes } from '../navigation/screens'
import { Messages } from '../services/messages/Messages'
import { clearMessages, useMessageStore } from '../services/messages/messageStore'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { SectionCard } from '../shipping/SectionCard'
import { useSubscriptionTexts, useTerms } from './subscriptionTexts'
import { useSubscriptionHelper } from './useSubscriptionHelper'

type Props = { navigation: Pick<NavigationProp<CheckoutRoutes>, 'navigate'> }

/** When the monthly products of an order come, on its summary */
export function SubscriptionSection({ navigation }: Props) {
  const { zrmOptions, smallShipTextFields } = useSubscriptionTexts()
  const { summary, label } = useTerms()
  const isComplete = useSubscriptionStore(s => s.subscriptionComplete)
  const { firstShipTextSmall, recurringShipDayTextSmall } = useSubscriptionHelper()
  const dates = [
    smallShipTextFields?.shipNowTextSmall,
    firstShipTextSmall,
    recurringShipDayTextSmall,
  ].filter(Boolean)
  const agreed = dates.length ? dates : [label]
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
        {(isComplete ? agreed : [summary]).map(line => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
      </SectionCard>
    </View>
  )
}

/** A new message comes into view, since what has led to it lies further down. It goes with the page. */
function usePlaceOfMessages() {
  const place = useRef<ComponentRef<typeof View>>(null)
  const show = useContext(ShowContext)
  const latest = useMessageStore(
    s => s.messages.findLast(({ category }) => category === 'SUBSCRIPTION')?.ord,
  )
  const showPlace = useEffectEvent(() => show(place.current))
  useEffect(() => {
    if (latest) showPlace()
  }, [latest])
  useEffect(() => () => clearMessages(['SUBSCRIPTION']), [])
  return place
}

const styles = StyleSheet.create({
  line: {
    fontFamily: fontFamily.regular,
    fontSize: themes.fontSize.md,
    lineHeight: 20,
    color: themes.colors.eerieBlack,
  },
})
