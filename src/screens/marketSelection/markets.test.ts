/*
 * Checks how markets are ordered, which language a market starts with and what is selected at
 * first. The tests share one localization store, which is filled anew before each of them, so a
 * test may replace the enabled locales.
 */
import { useLocalizationStore } from '@qv/services/localization/localizationStore'
import { regionTable } from '@qv/services/localization/regionTable'
import { chooseMarket, currentChoice, marketsOnOffer } from './markets'

// JP has only a code that yields no language, so it must drop out of the offer.
beforeEach(() =>
  useLocalizationStore.setState({
    regions: regionTable,
    enabledLocales: { US: ['en', 'es', 'zh-chs'], CA: ['en', 'fr'], AT: ['de'], JP: ['xx'] },
  }),
)

test('markets stand in the order of their character codes, without those that have no language', () => {
  const labels = (language: string) => marketsOnOffer(language).map(({ label }) => label)
  expect(labels('en')).toEqual(['Austria', 'Canada', 'United States'])
  // Österreich comes after Z.
  expect(labels('de').at(-1)).toBe('Österreich')
})

test('a market starts with its own language, or the first that is enabled', () => {
  expect(chooseMarket(marketsOnOffer('en'), 'CA')).toEqual({ country: 'CA', language: 'en' })
  useLocalizationStore.setState({ enabledLocales: { CA: ['fr'] } })
  // The default `en` is not enabled here, so the first of the remaining languages is taken.
  expect(chooseMarket(marketsOnOffer('en'), 'CA')).toEqual({ country: 'CA', language: 'fr' })
})

test.each([
  [
    { country: 'US', language: 'zh' },
    { country: 'US', language: 'zh' },
  ],
  [
    { country: 'CA', language: 'es' },
    { country: 'CA', language: 'en' },
  ],
  [
    { country: 'JP', language: 'ja' },
    { country: 'US', language: 'en' },
  ],
])('at first %j is shown as %j', (locale, shown) => {
  // Spanish is missing in Canada, so its default `en` is taken; Japan is not on offer, so the US
  // stands in.
  expect(currentChoice(marketsOnOffer('en'), locale)).toEqual(shown)
})
