/*
 * Holds the advice for each skin concern: a description, a short list of things that help and one
 * fact worth knowing. Every entry goes through the same helper, so all concerns share one
 * structure and the same two headings, and only their texts differ. The record is typed by
 * ConcernKey, so the compiler rejects a concern without advice as well as advice under an unknown
 * key. That includes skinHealth, whose text is for skin that is doing well and which still needs
 * an entry like the others. Nothing is computed later: the whole record is built when the module
 * loads and is then looked up by key.
 */
import { type Localized, text } from '../../cms/fields.ts'
import type { ConcernKey } from './concerns.ts'

/**
 * Turns three arguments into the fields of a concern's page. The order matters, because the first
 * and the last are both single texts: swapping them would still compile and show the fact as the
 * description. The two blocks of info_list differ in shape: content is a list in the first and a
 * single text in the second, so code that reads it has to handle both. For dryness, the first
 * block holds two tips, on washing and on applying cream to damp skin, and the second holds the
 * one sentence on heated rooms. A heading changed here changes for every concern.
 */
const advice = (focus_area_description: Localized, helps: Localized[], knowledge: Localized) => ({
  focus_area_description,
  info_list: [
    { title: text({ en: 'What helps' }), content: helps },
    { title: text({ en: 'Good to know' }), content: knowledge },
  ],
})

/** What is said about each concern on its own page */
export const concernAdvice: Record<ConcernKey, ReturnType<typeof advice>> = {
  linesWrinkles: advice(
    text({
      en: 'Every smile leaves a trace. Lines show first where the face moves most, and where skin is thin or dry.',
    }),
    [
      text({ en: 'Use a serum in the morning and a richer cream at night.' }),
      text({ en: 'Protect your face from the sun all year round.' }),
    ],
    text({ en: 'Dry skin shows lines more clearly: a good cream softens them the same day.' }),
  ),
  pigmentation: advice(
    text({
      en: 'Sun, hormones and old blemishes can leave spots that are darker than the skin around them.',
    }),
    [
      text({ en: 'Wear sunscreen every day, also when it is cloudy.' }),
      text({ en: 'Choose products with vitamin C.' }),
    ],
    text({ en: 'Spots fade slowly. Give a new product two to three months.' }),
  ),
  lackOfFirmness: advice(
    text({
      en: 'With the years skin loses some of its bounce, most visibly along the cheeks and the jaw.',
    }),
    [
      text({ en: 'Massage your face upward when you apply your cream.' }),
      text({ en: 'Choose products with peptides.' }),
    ],
    text({ en: 'Sleep and enough protein help skin to renew itself.' }),
  ),
  dullness: advice(
    text({
      en: 'Tired skin reflects less light. Little sleep, dry air or a layer of old skin cells can be behind it.',
    }),
    [
      text({ en: 'Use a gentle peel once or twice a week.' }),
      text({ en: 'Drink enough, and get out into the fresh air.' }),
    ],
    text({ en: 'Radiance comes back quickly: often within two weeks.' }),
  ),
  visiblePores: advice(
    text({
      en: 'Pores let skin breathe out its oil. They look larger when they are full or when skin grows slack.',
    }),
    [
      text({ en: 'Cleanse your face every evening.' }),
      text({ en: 'Use a clay mask once a week on forehead, nose and chin.' }),
    ],
    text({ en: 'Pores cannot be closed, but clean ones are hardly seen.' }),
  ),
  eyeArea: advice(
    text({
      en: 'The skin around the eyes is the thinnest of the face. It shows first how you slept.',
    }),
    [
      text({ en: 'Pat on a little eye cream with your ring finger.' }),
      text({ en: 'Cool it in the morning: it eases puffiness.' }),
    ],
    text({ en: 'A second pillow can keep your eyes from swelling at night.' }),
  ),
  dryness: advice(
    text({ en: 'Dry skin lacks oil, water or both. It feels tight and can become rough.' }),
    [
      text({ en: 'Wash your face with lukewarm water and a mild milk.' }),
      text({ en: 'Apply your cream while the skin is still damp.' }),
    ],
    text({ en: 'Heated rooms dry skin out. A bowl of water near the heater helps.' }),
  ),
  oilControl: advice(
    text({ en: 'Oil protects the skin, but too much of it shines and clogs the pores.' }),
    [
      text({ en: 'Cleanse gently twice a day, not more often.' }),
      text({ en: 'Choose a light fluid instead of a rich cream.' }),
    ],
    text({ en: 'Oily skin needs moisture too: without it, it makes even more oil.' }),
  ),
  sensitivity: advice(
    text({
      en: 'Some skin reacts quickly: to cold, to perfume, to a new cream. It turns red, itches or burns.',
    }),
    [
      text({ en: 'Use few products, and mild ones.' }),
      text({ en: 'Try something new on your forearm first.' }),
    ],
    text({ en: 'If redness stays or hurts, let a doctor look at it.' }),
  ),
  texture: advice(
    text({ en: 'Skin feels uneven where old cells stay on it or where it was inflamed.' }),
    [
      text({ en: 'Use a gentle peel once or twice a week.' }),
      text({ en: 'Give your skin moisture morning and night.' }),
    ],
    text({ en: 'Skin renews itself in about four weeks. Give it that time.' }),
  ),
  acne: advice(
    text({
      en: 'Blemishes come from clogged pores that become inflamed. Hormones and stress add to them.',
    }),
    [
      text({ en: 'Treat single spots with a gel instead of the whole face.' }),
      text({ en: 'Keep your hands off them, hard as it is.' }),
    ],
    text({ en: 'A doctor can help when blemishes are many, deep or painful.' }),
  ),
  blackheads: advice(
    text({ en: 'Blackheads are pores full of oil that has darkened in the air. It is not dirt.' }),
    [
      text({ en: 'Use a clay mask once a week.' }),
      text({ en: 'Choose a cleanser that clears the pores.' }),
    ],
    text({ en: 'Do not squeeze them: that can leave marks.' }),
  ),
  skinHealth: advice(
    text({ en: 'Your skin is doing well. A simple routine keeps it that way.' }),
    [
      text({ en: 'Cleanse, moisturize, protect from the sun: that is all it takes.' }),
      text({ en: 'Sleep well and drink enough.' }),
    ],
    text({ en: 'Look at your moles twice a year, and show a doctor those that change.' }),
  ),
}
