import { picture } from '../artwork/picture'
import { colors } from '../tokens/colors'

/** Two pages with lines of text, one of them ticked off. */
export const TermsPicture = picture({
  width: 120,
  height: 96,
  shapes: [
    { fill: colors.accentB100, d: 'M12 50a46 46 0 1 1 92 0 46 46 0 1 1-92 0Z' },
    { fill: colors.white, line: 2.5, d: 'M50 12h30a4 4 0 0 1 4 4v54H46V16a4 4 0 0 1 4-4Z' },
    {
      fill: colors.white,
      line: 2.5,
      d: 'M34 22h28l12 12v46a4 4 0 0 1-4 4H34a4 4 0 0 1-4-4V26a4 4 0 0 1 4-4Z',
    },
    { line: 2.5, d: 'M62 22v12h12M38 46h24M38 56h28M38 66h14' },
    { fill: colors.accentB400, line: 2.5, d: 'M66 74a14 14 0 1 1 28 0 14 14 0 1 1-28 0Z' },
    { line: 2.5, d: 'M74 74.5l4.5 4.5 8-9' },
  ],
})
