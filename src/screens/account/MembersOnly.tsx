import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { useAuthStore } from '@qv/services/signIn/authStore'
import type { ReactNode } from 'react'

/** Shows its content to the signed-in person, and a prompt to sign in to everybody else. */
export const MembersOnly = ({ children }: { children: ReactNode }) =>
  useAuthStore(s => Boolean(s.user)) ? children : <PageSignInPrompt label="account" />
