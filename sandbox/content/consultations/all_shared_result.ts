import { text } from '../../cms/fields.ts'
import { picture } from '../../pictures/index.ts'
import { words } from '../shared/words.ts'

/** Sending a consultation's result by mail. */
export const all_shared_result = {
  title: text({ en: 'Share your result' }),
  email_text: text({
    en: 'Your mail app opens with what you write here. There you choose who receives it.',
  }),
  email_subject: text({ en: 'Subject' }),
  email_subject_text: text({ en: 'My skin routine' }),
  lead_up_message: text({ en: 'Your message' }),
  lead_up_text: text({ en: 'Add a few words of your own' }),
  terms_condition: {
    terms_text: text({ en: 'I have read and accept the' }),
    terms_link: text({ en: 'terms of sharing' }),
  },
  send_button: text({ en: 'Send' }),
  cancel_button: words.cancel,
  mail_iconConnection: picture('section-mail'),
  terms_and_condition: [
    {
      title: text({ en: 'What you share' }),
      description1: text({
        en: 'The mail says that you have taken the skin consultation, and holds what you write.',
      }),
      description2: text({ en: 'Your answers, photos and products are not part of it.' }),
    },
    {
      title: text({ en: 'Who receives it' }),
      description1: text({
        en: 'You choose the recipients in your own mail app. Write only to people who are happy to hear from you.',
      }),
      description2: text({ en: 'We do not keep their addresses.' }),
    },
    {
      title: text({ en: 'What a recommendation is' }),
      description1: text({ en: 'Recommendations help you to look after your skin.' }),
      description2: text({ en: 'They do not replace the advice of a doctor.' }),
    },
  ],
}
