import { useAuthStore } from '@pelto/services/signIn/authStore'
import { PageSignInPrompt } from '@qv/mobile-ui/loginPrompt/PageSignInPrompt'
import type { ReactNode } from 'react'

/** What is about the person themselves. Whoever is not signed in, or no longer, can do so here. */
export const MembersOnly = ({ children }: { children: ReactNode }) =>
  useAuthStore(s => Boolean(s.user)) ? children : <PageSignInPrompt label="account" />
