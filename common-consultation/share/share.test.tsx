/*
 * Plays through sharing by mail with both real pages and a small parent that switches between
 * them. The parent keeps the mail, as an app would, because the form is gone while the terms are
 * read.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { CommonTermsAndConditions } from './CommonTermsAndConditions'
import { type Mail, MailShareModal } from './MailShareModal'

/**
 * Some texts are left out, such as the second paragraph of the term, and the pages must cope with
 * that.
 */
const texts = {
  email_subject: 'Subject',
  lead_up_message: 'Message',
  terms_condition: { terms_text: 'I accept the', terms_link: 'terms' },
  send_button: 'Send',
  terms_and_condition: [{ title: 'Yours', description1: 'Nobody else reads it.' }],
}
const send = jest.fn()

function Sharing() {
  // Starts undefined, so the form begins with its own empty texts.
  const [mail, keepMail] = useState<Mail>()
  const [isReading, setReading] = useState(false)
  return isReading ? (
    <CommonTermsAndConditions
      title="Terms"
      data={texts.terms_and_condition}
      navigateToMailModal={() => setReading(false)}
    />
  ) : (
    <MailShareModal
      shareData={texts}
      testIdentifier="FocusAreas"
      mail={mail}
      keepMail={keepMail}
      sendAction={send}
      cancelModal={() => {}}
      navigateToTermsandCondition={() => setReading(true)}
    />
  )
}

test('a mail is sent once its terms are accepted, and is still there after a look at them', () => {
  render(<Sharing />, { wrapper: SafeAreaProvider })
  const press = (role: string, name: string) => fireEvent.click(screen.getByRole(role, { name }))
  const accept = () => press('checkbox', 'I accept the terms')
  // Three presses, with the box unticked, ticked and unticked again. Only the second may send, and
  // with empty texts, which gives the single call `['', '']`.
  press('button', 'Send')
  accept()
  press('button', 'Send')
  accept()
  press('button', 'Send')
  expect(send.mock.calls).toEqual([['', '']])

  fireEvent.change(screen.getByLabelText('Subject'), { target: { value: 'Hello' } })
  fireEvent.change(screen.getByLabelText('Message'), { target: { value: 'See this' } })
  accept()
  press('link', 'terms')
  screen.getByText('Nobody else reads it.')
  press('button', 'Go back')
  press('button', 'Send')
  // Still the one call from before: the box is unticked after the return, so this press did
  // nothing.
  expect(send).toHaveBeenCalledTimes(1)
  accept()
  press('button', 'Send')
  // Both texts come from the parent's copy, as the form that they were typed into no longer
  // exists.
  expect(send).toHaveBeenLastCalledWith('Hello', 'See this')
})
