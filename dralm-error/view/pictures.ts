import { picture } from '@qv/mobile-ui/artwork/picture'
import { colors } from '@qv/mobile-ui/tokens/colors'

/** An open box with nothing in it */
export const NoDataImage = picture({
  width: 250,
  height: 250,
  shapes: [
    { fill: colors.primaryGray, d: 'M23 125a102 102 0 1 1 204 0A102 102 0 1 1 23 125Z' },
    { fill: colors.accentB400, d: 'M72 198c10-14 30-10 44-16 22-9 44 0 56 4 12 4 14 12 6 12Z' },
    { fill: colors.accentB400, line: 3, d: 'M77 118 125 136V192L77 174Z' },
    { fill: colors.accentB100, line: 3, d: 'M173 118 125 136V192L173 174Z' },
    { fill: colors.white, line: 3, d: 'M77 118 125 100 173 118 125 136Z' },
    { fill: colors.accentB100, line: 3, d: 'M77 118 125 136 107 152 57 133Z' },
    { fill: colors.white, line: 3, d: 'M173 118 125 136 143 152 193 133Z' },
    { line: 3, d: 'M125 84V60M101 88 91 68M149 88 159 68' },
    { line: 3, d: 'M40 198H210' },
  ],
})

/** A phone in search of a network */
export const NoInternetImage = picture({
  width: 240,
  height: 160,
  shapes: [
    { fill: colors.primaryGray, d: 'M54 76a66 66 0 1 1 132 0A66 66 0 1 1 54 76Z' },
    { fill: colors.accentB400, d: 'M132 141c4-9 10-13 20-13 9 0 12 5 20 5 10 0 12 8 2 8Z' },
    {
      fill: colors.accentB100,
      line: 3,
      d: 'M86 41a9 9 0 0 1 9-9h50a9 9 0 0 1 9 9v92a9 9 0 0 1-9 9H95a9 9 0 0 1-9-9Z',
    },
    { fill: colors.white, line: 3, d: 'M86 50H154V124H86Z' },
    { line: 3, d: 'M114 41h12' },
    { line: 4, d: 'M98 80a31 31 0 0 1 44 0M106 89a20 20 0 0 1 28 0M120 101v.01' },
    { line: 4, d: 'M102 107 138 69' },
    { line: 3, d: 'M30 142H210' },
  ],
})

/** A closed lock */
export const SignedOutImage = picture({
  width: 240,
  height: 160,
  shapes: [
    { fill: colors.primaryGray, d: 'M54 76a66 66 0 1 1 132 0A66 66 0 1 1 54 76Z' },
    { fill: colors.accentB400, d: 'M140 141c4-9 10-13 20-13 9 0 12 5 20 5 10 0 12 8 2 8Z' },
    {
      fill: colors.white,
      line: 3,
      d: 'M94 76V56a26 26 0 0 1 52 0V76H135V57a15 15 0 0 0-30 0V76Z',
    },
    {
      fill: colors.accentB100,
      line: 3,
      d: 'M78 84a8 8 0 0 1 8-8h68a8 8 0 0 1 8 8v50a8 8 0 0 1-8 8H86a8 8 0 0 1-8-8Z',
    },
    {
      fill: colors.white,
      line: 3,
      d: 'M112 102a8 8 0 1 1 12.6 6.5V122h-9.2V108.5A8 8 0 0 1 112 102Z',
    },
    { line: 3, d: 'M30 142H210' },
  ],
})
