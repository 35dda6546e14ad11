import { useApolloClient } from '@apollo/client/react'
import { sendCart } from '@qv/mobile-ui/alerts/sendCart'
import { QVButton } from '@qv/mobile-ui/button/QVButton'
import { FailureMessage } from '@qv/mobile-ui/page/FailureMessage'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { accessibility } from '@qv/services/accessibility'
import { useSharedText } from '@qv/services/cms/useSharedText'
import { contentQuery } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'
import { useContent } from '@qv/services/content/useContent'
import { withDefaults } from '@qv/services/content/withDefaults'
import { isAnythingInHand, takeInHand, useInHand } from '@qv/services/inHand'
import {
  getLocalization,
  LocalizationFormat,
  useLocalization,
} from '@qv/services/localization/localization'
import type { AppLocale } from '@qv/services/localization/localizationStore'
import { Logger } from '@qv/services/logging/Logger'
import { currentSession } from '@qv/services/signIn/session'
import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { changeMarket } from './changeMarket'
import { findMarkets } from './findMarkets'
import {
  beginMarketChange,
  currentCountry,
  endMarketChange,
  followMarketChange,
} from './followMarket'
import { chooseMarket, currentChoice, languagesOf, marketsOnOffer } from './markets'
import { PickerField } from './PickerField'

export const FETCH_ALL_MARKET_SELECTION_FORM = contentQuery(
  'fetchAllMarketSelectionForm',
  {
    result: from('all_market_selection_form', {
      title: text,
      market_label: text,
      language_label: text,
      button_label: text,
    }),
  },
  { missing: 'is empty' },
)

const defaults = { market_label: 'Country', language_label: 'Language', button_label: 'Continue' }

type Ways = {
  /**
   * Leads on once the chosen market is stored and its texts are loaded, if the person still waits here
   * and has nothing in hand on the pages below. Else those are drawn anew when that loses nothing.
   */
  onSubmit?: () => void
  /** In place of it, leads back to what the person has in hand below. */
  onKept?: () => void
}

type Props = Ways & {
  /** Instead of the form's own text for the button. */
  submitLabel?: string
  /** Takes over when the form's texts do not come; the form then shows nothing. */
  errorCallback?: () => void
}

/** Lets the person choose a market and its language. */
export function MarketSelectionForm({ submitLabel, errorCallback, ...ways }: Props) {
  const content = useContent(FETCH_ALL_MARKET_SELECTION_FORM, 'MarketSelectionForm')
  const form = useMarketChoice(ways)
  const hasMarkets = form.markets.length > 0
  const hasFailed = content.status === 'failed' || !hasMarkets

  // biome-ignore lint/correctness/useExhaustiveDependencies: told once for each failure
  useEffect(() => {
    if (hasFailed) errorCallback?.()
  }, [hasFailed])

  if (hasFailed && errorCallback) return null
  if (!hasMarkets) return <PageError label="market-selection-form-error" refresh={findMarkets} />
  return (
    <PageBody
      content={content}
      busyLabel="market-selection-form-activity-indicator"
      errorLabel="market-selection-form-error"
    >
      {page => {
        const { market_label, language_label, button_label } = withDefaults(page, defaults)
        return (
          <View style={styles.form} {...accessibility('market-selection-form-container')}>
            {form.change.status === 'running' && (
              <PageBusy key={form.change.turn} label="market-selection-form-activity-indicator" />
            )}
            <PickerField
              name="market-selection-form-market"
              label={market_label}
              options={form.markets}
              selected={form.country}
              onSelect={form.selectCountry}
              onOpen={form.chooseAnew}
            />
            <PickerField
              name="market-selection-form-language"
              label={language_label}
              options={form.languages}
              selected={form.language}
              onSelect={form.selectLanguage}
              onOpen={form.chooseAnew}
            />
            {form.change.status === 'failed' && <FailureMessage />}
            <QVButton
              block
              disableAutoCapitalize
              btnText={submitLabel || button_label}
              btnTextStyles={styles.buttonText}
              btnAccessibilityLabel="market-selection-form-submit"
              btnTextAccessibilityLabel="market-selection-form-submit-label"
              onPress={form.submit}
            />
          </View>
        )
      }}
    </PageBody>
  )
}

/** Counts the changes of all forms: the page of an earlier one may have been left. */
let latest = 0

type Change = { turn: number; status: 'none' | 'running' | 'failed' }

function useMarketChoice({ onSubmit, onKept }: Ways) {
  const client = useApolloClient()
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  // Names and lists follow the stored locale.
  useLocalization()
  const country = currentCountry()
  const language = getLocalization(LocalizationFormat.JUST_LANGUAGE)
  const markets = marketsOnOffer(language)
  const [chosen, choose] = useState<AppLocale>()
  const choice = chosen ?? currentChoice(markets, { country, language })
  // Once it is stored, it is no choice any more: another page may change the market again.
  if (chosen?.country === country && chosen.language === language) choose(undefined)
  useInHand(chosen !== undefined)
  // A further press starts anew, and takes the busy indicator of the former away.
  const [change, setChange] = useState<Change>({ turn: 0, status: 'none' })
  /** The page stays with its message until the person goes or tries again. */
  const dropMessage = useRef(() => {})
  const goOn = useSharedText('continue', 'Continue')
  /** Somebody has opened a list since the last press: the page does not close under them. */
  const choosesAnew = useRef(false)
  useEffect(() => () => dropMessage.current(), [])

  async function submit() {
    const turn = ++latest
    const session = currentSession()
    choosesAnew.current = false
    const end = (status: Change['status']) =>
      setChange(now => (now.turn === turn ? { turn, status } : now))
    setChange({ turn, status: 'running' })
    // Each country has a cart of its own.
    const isWanted = () => turn === latest
    // They may read it on another page.
    const goOnText = `${goOn}: ${markets.find(({ value }) => value === choice.country)?.label}`
    const goesOn = choice.country === currentCountry() || (await sendCart({ goOnText, isWanted }))
    // Of two presses, the later one goes on.
    if (!goesOn || !isWanted()) return end('none')
    beginMarketChange(session)
    dropMessage.current()
    try {
      await changeMarket(choice, client)
      // The later change leads on.
      if (turn !== latest) return end('none')
      if (navigation.isFocused() && !choosesAnew.current) {
        if (!isAnythingInHand()) {
          endMarketChange()
          onSubmit?.()
          return end('none')
        }
        onKept?.()
      }
      end('none')
    } catch (error) {
      Logger.error('The market was not changed', 'MarketSelectionForm', error)
      end('failed')
      if (turn !== latest) return
      if (navigation.isFocused()) dropMessage.current = takeInHand()
    }
    followMarketChange(navigation)
  }

  return {
    ...choice,
    markets,
    languages: languagesOf(markets, choice.country),
    change,
    submit,
    chooseAnew() {
      choosesAnew.current = true
    },
    selectLanguage: (value: string) => choose({ ...choice, language: value }),
    selectCountry(value: string) {
      if (value !== choice.country) choose(chooseMarket(markets, value))
    },
  }
}

const styles = StyleSheet.create({
  form: { paddingHorizontal: 24 },
  buttonText: { textTransform: 'uppercase' },
})
