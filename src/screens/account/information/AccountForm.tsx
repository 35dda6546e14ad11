/*
 * Shows an account page whose sections are read from one of two back-ends and saved separately.
 * Three questions (names, address, person) go to the back-end held by `useBackend`. Their answers
 * are passed down to the sections, which write what was saved back into them. The form itself
 * holds what the sections share: a single failure message and the list of sections with unsaved
 * typing, both handed out through `stateOf`. Failed reads gather in one notice with one refresh.
 * The password section is keyed by `isAway`, so it remounts with empty fields when the person is
 * signed out or comes back.
 */
import { colors, textStyles } from '@qv/mobile-ui'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { FormScroll } from '@qv/mobile-ui/form/FormScroll'
import { useIsScreenInView } from '@qv/mobile-ui/navigation'
import { isAsking } from '@qv/services/content/PageState'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { toggles } from '@qv/services/featureToggles/toggles'
import { useService } from '@qv/services/http/useService'
import { useInHand } from '@qv/services/inHand'
import { useAuthStore } from '@qv/services/signIn/authStore'
import { useBrokenSession } from '@qv/services/signIn/brokenSession'
import { customerName } from '@qv/services/signIn/customerName'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { accountTypeName } from '../accountTypeName'
import { BiometricToogle } from '../BiometricToogle'
import { NotRead } from '../NotRead'
import { useAskOnReturn } from '../useAskOnReturn'
import { useUnsavedInAccount } from '../useUnsavedInAccount'
import { AddressSection } from './AddressSection'
import { commerceBackend, customerBackend } from './accountBackends'
import { readForAll, useReadsName } from './followName'
import { GenderSection } from './GenderSection'
import { NameSection } from './NameSection'
import { PasswordSection } from './PasswordSection'
import { Section, type SectionState, Value } from './Section'
import { type SectionName, texts } from './texts'

/** A back-end belongs to one session: who is back after theirs had ended needs another. */
function useBackend(isCommerce: boolean) {
  // Both makers have the same signature, so the rest of the form need not know which one it got.
  const make = isCommerce ? commerceBackend : customerBackend
  const returns = useBrokenSession(s => s.returns)
  // The initialiser runs once per mount, so a change of `isCommerce` alone would not swap the
  // back-end. The parent puts `isCommerce` in this form's key, which remounts it instead.
  const [held, setHeld] = useState(() => ({ returns, backend: make() }))
  // State is set during render on purpose: React drops this pass and renders again before children
  // see the old back-end. If `returns` goes from 1 to 2, the held 1 differs, a new back-end is
  // made, and the next pass finds them equal and stops.
  if (held.returns !== returns) setHeld({ returns, backend: make() })
  return held.backend
}

type Props = {
  isCommerce: boolean
  /** The provider has signed the person out. What they have typed waits for them, but for passwords. */
  isAway?: boolean
}

/** The person's account at one of its two back-ends, changed section by section. */
export function AccountForm({ isCommerce, isAway = false }: Props) {
  const backend = useBackend(isCommerce)
  // While the person is away there is no function to call, so the questions are passed on as
  // `undefined` rather than sent without a session.
  const ask = <T,>(read: () => Promise<T>) => (isAway ? undefined : read)
  const own = { isLogged: true }
  // The place is part of the question's text, which keeps the answers of the two back-ends apart.
  const names = useService(
    `names at the ${backend.place}`,
    ask(() => readForAll(backend.readNames)),
    own,
  )
  const address = useService(`address at the ${backend.place}`, ask(backend.readAddress), own)
  const person = useService(`person at the ${backend.place}`, ask(backend.readPerson), own)
  const answers = [names, address, person]
  // One unanswered question is enough to mark the scroll view as busy and to let the date of birth
  // show its placeholder.
  const isReading = answers.some(isAsking)
  const failed = answers.filter(({ status }) => status === 'failed')
  const user = useAuthStore(s => s.user)
  const hasBiometrics = useFeatureFlagStore(s => s.isEnabled(toggles.biometricSignIn))
  // There is room for one failure, so a later one replaces the earlier one even when it belongs to
  // another section.
  const [failure, setFailure] = useState<{ section: SectionName; message: string }>()
  const isInView = useIsScreenInView()
  // Where nothing was typed, they would be taken from the message at once.
  useInHand(failure !== undefined && isInView)

  const [unsaved, setUnsaved] = useState<SectionName[]>([])
  useUnsavedInAccount(unsaved.length > 0 ? 'changed' : 'unchanged')

  const stateOf = (section: SectionName): SectionState => ({
    error: failure?.section === section ? failure.message : undefined,
    setError: message => setFailure(message ? { section, message } : undefined),
    // The section is taken out before it is added again, so repeated calls leave no duplicates.
    // With `['name']` held, `true` from the address gives `['name', 'address']`, and `false` from
    // the name then leaves `['address']`.
    setUnsaved: isUnsaved =>
      setUnsaved(held => [...held.filter(it => it !== section), ...(isUnsaved ? [section] : [])]),
  })

  function readAgain(which: typeof answers) {
    // An answer that is still loading is left alone, so no second request is started beside the
    // first.
    for (const answer of which) if (answer.status !== 'loading') answer.refresh()
  }
  // An effect event sees the answers of the latest render without making them a dependency;
  // otherwise the effect below would run whenever an answer changed.
  const readAll = useEffectEvent(() => readAgain(answers))
  const lastUser = useRef(user)
  // On mount the ref already holds the current user, so the first run reads nothing again.
  useEffect(() => {
    // A new user record means that the account may have changed. Another name in it was read or saved here.
    if (user !== lastUser.current && user?.qjData === lastUser.current?.qjData) readAll()
    // Updated even when nothing was read again, so the next comparison is with the record just
    // before it.
    lastUser.current = user
  }, [user])

  // Gets all three answers, not just the failed ones.
  useAskOnReturn(answers)
  useReadsName()

  return (
    <FormScroll aria-busy={isReading} contentContainerStyle={styles.content}>
      <View style={styles.top}>
        <Heading style={styles.heading}>{texts.accountSettings}</Heading>
        {failed.length > 0 && (
          <NotRead message={texts.accountNotRead} refresh={() => readAgain(failed)} />
        )}
        {hasBiometrics && <BiometricToogle />}
      </View>
      <PasswordSection
        key={String(isAway)}
        savePassword={backend.savePassword}
        {...stateOf('password')}
      />
      {!isCommerce && user && (
        <Section title={texts.name}>
          <Value text={customerName(user)} />
        </Section>
      )}
      <NameSection backend={backend} names={names} {...stateOf('name')} />
      <AddressSection
        backend={backend}
        address={address}
        readAgain={() => readAgain(failed)}
        {...stateOf('address')}
      />
      <GenderSection person={person} backend={backend} {...stateOf('gender')} />
      <Section title={texts.dateOfBirth}>
        <Value text={person.page?.birthDate} isReading={isReading} />
      </Section>
      {!isCommerce && user && (
        <Section title={texts.accountType}>
          <Value text={accountTypeName(user.user_profile?.beType)} />
        </Section>
      )}
    </FormScroll>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingBottom: 32 },
  top: { gap: 20, paddingVertical: 20 },
  heading: { ...textStyles.pageTitleBold, color: colors.primaryBlack },
})
