import { commonStringsState } from '@pelto/services/cms/commonStrings'
import { useSnapshot } from 'valtio'

const defaults = {
  loginPromptTitle: 'Not So Fast',
  loginPromptMessage: 'You will need to sign up or log in to start and manage your tools.',
  signUp: 'Sign up',
  signIn: 'already have an account?',
}

/** The shared texts that ask a visitor to sign in. */
export function useSignInTexts() {
  const { commonStrings } = useSnapshot(commonStringsState)
  return (key: keyof typeof defaults) => commonStrings[key] || defaults[key]
}
