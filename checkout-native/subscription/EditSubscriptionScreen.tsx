/*
 * Lets a buyer choose the day of recurring orders, read the terms and agree to them before going
 * on. A chosen day is handed to chooseShipDate at once, whereas the tick stays in the form until
 * the button submits it. A valid submit records the agreement, marks this part of the checkout as
 * complete and leaves the screen. The day can be chosen only once both the options and the
 * subscription type are there.
 */
import { Heading } from '@qv/mobile-ui/base/Heading'
import { ChoiceBox } from '@qv/mobile-ui/form/ChoiceBox'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { fontFamily } from '@qv/mobile-ui/tokens/typography'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { type NavigationProp, useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useForm } from 'react-hook-form'
import { StyleSheet, Text, View } from 'react-native'
import { ControlledCheckboxInput, inputStyles } from '../form'
import { BottomBar } from '../look/BottomBar'
import { HtmlText } from '../look/HtmlText'
import { themes, typography } from '../look/theme'
import { forEachBuyer } from '../navigation/forEachBuyer'
import { leaveChoice } from '../navigation/leaveChoice'
import type { CheckoutRoutes } from '../navigation/screens'
import { clearMessages } from '../services/messages/messageStore'
import { useStringsStore } from '../services/strings/stringsStore'
import type { OptionsClient } from '../services/subscription/OptionsClient'
import type { SubscriptionType } from '../services/subscription/SubscriptionType'
import { useSubscriptionStore } from '../services/subscription/subscriptionStore'
import { useOptionsClient } from '../services/subscription/useOptionsClient'
import { canChooseDay, chooseShipDate, findShipDays, keepShipDate } from './shipDates'
import { useSubscriptionTexts, useTerms } from './subscriptionTexts'
import { Terms } from './Terms'
import { useSubscriptionHelper } from './useSubscriptionHelper'

/** When monthly orders come, and the terms to which people agree with them */
export const EditSubscriptionScreen = forEachBuyer(() => {
  const navigation = useNavigation<NavigationProp<CheckoutRoutes>>()
  const texts = useSubscriptionTexts()
  const { continueText } = useStringsStore(s => s.checkoutCommon)
  // Stands in on the button where continueText is empty.
  const next = useSharedText('next', 'Next')
  const options = useOptionsClient()
  const type = useSubscriptionStore(s => s.selectedSubscriptionType)
  const { shipText } = useSubscriptionHelper()
  // It is asked for again where the day that was chosen is over.
  const hasAgreed = useSubscriptionStore(s => s.subscriptionTncAgree)
  // With values instead of defaultValues the form follows the store: if the agreement is taken
  // back there, the tick goes too.
  const { control, handleSubmit } = useForm({ values: { agree: hasAgreed } })
  // Does nothing until both are known, and runs again as soon as either is replaced, since a day
  // that was kept for the old pair need not suit the new one.
  useEffect(() => {
    if (options && type) keepShipDate(options, type)
  }, [options, type])

  const { summary, label } = useTerms()
  // The first of the two that is filled is taken. If both are empty, the rule below uses the
  // summary of the terms, so that a missing tick still has a message.
  const fieldRequired = useStringsStore(
    s => s.shippingComponent.fieldRequired || s.paymentComponent.fieldRequired,
  )
  // handleSubmit calls this only if the rules hold, so without the tick nothing is stored and the
  // person stays here. Both flags are set before leaving, because the section on the order summary
  // reads subscriptionComplete to decide what it shows. The store is read through getState, as
  // only its setters are needed and no render depends on them.
  const agree = handleSubmit(() => {
    const store = useSubscriptionStore.getState()
    store.setSubscriptionTncAgree(true)
    store.setSubscriptionComplete(true)
    clearMessages(['SUBSCRIPTION'])
    leaveChoice(navigation)
  })
  return (
    <View style={styles.screen} {...accessibility('edit-subscription')}>
      <FormScroll contentContainerStyle={styles.content}>
        <Heading style={[typography.h3, styles.title]}>{texts.zrmOptions}</Heading>
        {options && type && <ShipDay options={options} type={type} />}
        {shipText?.trim() && (
          <Text style={styles.text} {...accessibility('subscription-ship-text')}>
            {shipText}
          </Text>
        )}
        <Terms />
        <View style={styles.agreement}>
          <ControlledCheckboxInput
            control={control}
            name="agree"
            label={label}
            rules={{ required: { value: true, message: fieldRequired || summary } }}
            {...accessibility('subscription-agree')}
          />
        </View>
      </FormScroll>
      <BottomBar
        label={continueText || next}
        onPress={() => agree()}
        testId="edit-subscription-continue"
      />
    </View>
  )
})

/**
 * Neither may be undefined here, so the screen has to check both before it renders this part.
 */
type ShipDayProps = { options: OptionsClient; type: SubscriptionType }

/** The day of the month on which the orders come, where the market lets people choose it */
function ShipDay({ options, type }: ShipDayProps) {
  const { processMyZrmText } = useSubscriptionTexts()
  const label = useSharedText('recurringDay', 'Day of the month')
  // Only the number is selected, so a new date object with the same day causes no render. While
  // there is none, String makes it 'undefined', which matches no choice.
  const chosen = useSubscriptionStore(s => s.zrmDeliveryDate?.dayOfMonth)
  // A market without a choice and one without days both end in an empty array, and then nothing is
  // drawn. The whole entries are kept, since chooseShipDate takes one of them and not its number:
  // for the value '5', onSelect looks up the entry whose dayOfMonth is 5.
  const days = canChooseDay(options, type) ? findShipDays(options, type) : []
  if (days.length === 0) return null
  return (
    <>
      <HtmlText html={processMyZrmText || label} />
      <ChoiceBox
        label={label}
        choices={days.map(({ dayOfMonth }) => toChoice(dayOfMonth))}
        selected={String(chosen)}
        onSelect={value =>
          chooseShipDate(
            options,
            type,
            days.find(({ dayOfMonth }) => String(dayOfMonth) === value),
          )
        }
        style={inputStyles.inputBox}
        {...accessibility('subscription-ship-day')}
      />
    </>
  )
}

/**
 * The choices are strings while the days are numbers, so day 5 becomes '5'. The lookup in onSelect
 * has to convert in the same way.
 */
const toChoice = (day: number) => ({ value: String(day), label: String(day) })

const { colors, fontSize } = themes

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { padding: 20, gap: 20 },
  title: { textAlign: 'center', textTransform: 'uppercase', color: colors.eerieBlack },
  text: {
    fontFamily: fontFamily.regular,
    fontSize: fontSize.md,
    lineHeight: 20,
    color: colors.eerieBlack,
  },
  // The box to tick keeps the page's sides free by itself.
  agreement: { marginHorizontal: -20 },
})
