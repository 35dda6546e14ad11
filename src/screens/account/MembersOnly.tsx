import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import { useAuthStore } from '@qv/services/signIn/authStore'
import type { ReactNode } from 'react'

/** What is about the person themselves. Whoever is not signed in, or no longer, can do so here. */
export const MembersOnly = ({ children }: { children: ReactNode }) =>
  useAuthStore(s => Boolean(s.user)) ? children : <PageSignInPrompt label="account" />
