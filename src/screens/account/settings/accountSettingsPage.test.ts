/*
 * Checks, pair by pair, which view settingsView chooses from the state of the account data and the
 * state of the page texts.
 */
import type { PageContent } from '@pelto/services/content/usePageContent'
import { type AccountSettingsContent, type SettingsView, settingsView } from './accountSettingsPage'

const refresh = () => {}
/**
 * An empty object is enough, because the choice rests on the states and not on any text.
 */
const item = {} as AccountSettingsContent
/**
 * Reloading keeps the status 'ready' and differs from it by the flag alone, yet must give 'busy'.
 */
const content = {
  loading: { status: 'loading' },
  failed: { status: 'failed', refresh },
  ready: { status: 'ready', item, reloading: false, refresh },
  reloading: { status: 'ready', item, reloading: true, refresh },
} satisfies Record<string, PageContent<AccountSettingsContent>>
const account = {
  loading: { isLoading: true, error: null },
  failed: { isLoading: false, error: new Error('No EID token') },
  ready: { isLoading: false, error: null },
}

// The order of precedence shows in the mixed rows: a loading account is busy even if the texts
// failed, but once the account has failed too, the failed texts win over its error.
test.each<[keyof typeof account, keyof typeof content, SettingsView]>([
  ['ready', 'ready', 'ready'],
  ['ready', 'reloading', 'busy'],
  ['ready', 'loading', 'busy'],
  ['ready', 'failed', 'contentError'],
  ['loading', 'ready', 'busy'],
  ['loading', 'loading', 'busy'],
  ['loading', 'failed', 'busy'],
  ['failed', 'ready', 'accountError'],
  ['failed', 'loading', 'accountError'],
  ['failed', 'failed', 'contentError'],
])('with the account %s and the texts %s it shows: %s', (accountState, contentState, view) => {
  expect(settingsView(account[accountState], content[contentState])).toBe(view)
})
