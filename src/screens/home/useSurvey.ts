/*
 * Tells the survey service the language, the country and the sign-in state, has it evaluate its
 * project, and displays what has passed 500 ms later. A change of one of the three while the page
 * is in focus starts the round again.
 */
import { survey } from '@qv/platform/survey'
import {
  getLocalization,
  LocalizationFormat,
  useLocalization,
} from '@qv/services/localization/localization'
import { describeError } from '@qv/services/logging/describeError'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

const displayDelayMs = 500

function display(intercept: string) {
  // Runs from a timer, after evaluate has left its own try, so an error here has to be caught
  // here.
  try {
    survey.displayIntercept(intercept)
  } catch (error) {
    console.warn('Qualtrics display error:', describeError(error))
  }
}

async function evaluate() {
  try {
    const intercepts = await survey.evaluateProject()
    for (const [intercept, { passed }] of Object.entries(intercepts))
      if (passed) setTimeout(() => display(intercept), displayDelayMs)
  } catch (error) {
    console.warn('Qualtrics evaluation error:', describeError(error))
  }
}

/** Lets the survey service decide, whenever the page comes into view, whether to ask something. */
export function useSurvey() {
  // Called for its subscription alone: a change of locale renders the hook anew, and the two reads
  // below are fresh.
  useLocalization()
  const language = getLocalization(LocalizationFormat.CS_JUST_LANGUAGE)
  const country = getLocalization(LocalizationFormat.JUST_COUNTRY)
  const isAuthenticated = useAuthStore(s => s.isAuthenticated)
  useFocusEffect(
    useCallback(() => {
      // The texts go first, so that the evaluation can take them into account.
      survey.setText('language', language)
      survey.setText('countrycode', country)
      survey.setText('isLoggedIn', String(isAuthenticated))
      void evaluate()
    }, [language, country, isAuthenticated]),
  )
}
