import { commonStringsState } from '@qv/services/cms/commonStrings'
import { useSnapshot } from 'valtio'

const defaults = {
  loginPromptTitle: 'Not So Fast',
  loginPromptMessage: 'You will need to sign up or log in to start and manage your tools.',
  signUp: 'Sign up',
  alreadyHaveAnAccount: 'already have an account?',
}

/** What every prompt to sign in says, unless a page has words of its own. */
export function useSignInTexts() {
  const { commonStrings } = useSnapshot(commonStringsState)
  const text = (key: keyof typeof defaults) => commonStrings[key] || defaults[key]
  return {
    title: text('loginPromptTitle'),
    message: text('loginPromptMessage'),
    signUp: text('signUp'),
    signIn: text('alreadyHaveAnAccount'),
  }
}
