/** The maker's documents that the content links to, under `/site/documents/`. */
export const documents: Record<string, { title: string; text: string }> = {
  'terms-of-use': {
    title: 'Terms of use',
    text: 'Pelto is free to use with any Orvanta device. Please keep your password to yourself, follow the safety advice of your device, and do not use the app for anything unlawful. You can close your account at any time.',
  },
  'privacy-notice': {
    title: 'Privacy notice',
    text: 'We keep what you enter, your treatments and the photos that you choose to save, so that you can see your progress. We never sell them. You can ask for a copy, or have everything deleted, in your account.',
  },
  'device-terms': {
    title: 'Device terms',
    text: 'A Glisane belongs to one account at a time. It sends its treatments, settings and battery level to your phone over Bluetooth. Use it on clean, healthy skin only, and never near your eyes.',
  },
  'body-device-terms': {
    title: 'Body device terms',
    text: 'Corvessa, Tandrel and Ferrow belong to one account at a time. Do not use them during pregnancy, with a pacemaker or another implant, or on injured skin. Stop when a session hurts.',
  },
  'photo-analysis': {
    title: 'How we train and check the photo analysis',
    text: 'The program learned from photos of volunteers of every age and skin tone, each rated by three dermatologists. Twice a year we compare its estimates with theirs, group by group, and correct it where they differ.',
  },
  'direct-sales-notice': {
    title: 'Notice on direct sales',
    text: 'Orvanta products are sold by independent distributors, who tell you their name and the purpose of the conversation first. You may cancel an order in writing within 20 days.',
  },
  contact: {
    title: 'Help and contact',
    text: 'Write to care@orvanta.example or call us on weekdays from 8 to 18. Please have your account number at hand: it stands on your account page, under your name.',
  },
  'data-copy': {
    title: 'A copy of your data',
    text: 'Within 30 days we send you a file with what you have entered, your treatments and your photos. The link in our message works for a week and asks for your password.',
  },
  'close-account': {
    title: 'Close your account',
    text: 'We delete your account with your treatments, photos and consents within 30 days. Invoices stay as long as the law asks us to keep them. Open orders are still delivered.',
  },
  'sun-care': {
    title: 'Ready for the sun',
    text: 'Two finger lengths are enough for face and neck, and a shot glass for the body. Put it on a quarter of an hour before you go out, and again every two hours and after each swim.',
  },
  'device-care': {
    title: 'Care for your device',
    text: 'Wipe the head with a damp cloth after each treatment and let it dry. Keep the device off its charger once it is full, and let the app install new firmware: it makes the battery last longer.',
  },
  feedback: {
    title: 'Tell us what you think',
    text: 'Write to feedback@orvanta.example. We answer within two days, and once a month we choose the wish that the next version of Pelto fulfils.',
  },
}
