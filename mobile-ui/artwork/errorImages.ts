/*
 * Describes three drawings for errors as data: a size and a list of paths, which picture turns
 * into components. Paths are painted in the order of the list, so a later one covers an earlier
 * one. Their coordinates count in the drawing's own width and height. Fills come from the colour
 * tokens, which picture compares to find the pale ones on a dark ground.
 */
import { colors } from '../tokens/colors'
import { picture } from './picture'

/**
 * The handle, from y 92 to 132, comes before the round glass, whose lower edge at y 98 then hides
 * its upper end. The line "h.01" has almost no length; its round caps make it a dot.
 */
export const Error404Image = picture({
  width: 240,
  height: 140,
  shapes: [
    { fill: colors.white, d: 'M54 70a66 66 0 1 1 132 0A66 66 0 1 1 54 70Z' },
    { line: 8, d: 'M45.5 34 17.03 77.66a3 3 0 0 0 2.51 4.64H60.2M45.5 59.2v42' },
    { line: 8, d: 'M211.3 34 182.83 77.66a3 3 0 0 0 2.51 4.64H226M211.3 59.2v42' },
    {
      fill: colors.white,
      line: 3,
      d: 'M113.5 98.5A6.5 6.5 0 0 1 120 92h0a6.5 6.5 0 0 1 6.5 6.5v27A6.5 6.5 0 0 1 120 132h0a6.5 6.5 0 0 1-6.5-6.5Z',
    },
    { fill: colors.white, line: 3, d: 'M84 62a36 36 0 1 1 72 0 36 36 0 1 1-72 0Z' },
    { fill: colors.accentB100, line: 3, d: 'M93 62a27 27 0 1 1 54 0 27 27 0 1 1-54 0Z' },
    { line: 3, d: 'M104 62a16 16 0 0 1 11-15.2m-7.5 24.7h.01' },
  ],
})

export const DefaultErrorImage = picture({
  width: 240,
  height: 160,
  shapes: [
    { fill: colors.white, d: 'M107 137a66 66 0 1 1 26 0Z' },
    {
      fill: colors.accentB400,
      d: 'M140 133c4-9 10-13 20-13 9 0 12 5 20 5 10 0 12 2 20 4 8 2 10 8 2 8H142Z',
    },
    {
      fill: colors.white,
      line: 3,
      d: 'M42 96A14 14 0 0 1 56 82h60a14 14 0 0 1 14 14v27a14 14 0 0 1-14 14H56a14 14 0 0 1-14-14Z',
    },
    {
      fill: colors.accentB400,
      d: 'M43.5 112h85v11A12.5 12.5 0 0 1 116 135.5H56A12.5 12.5 0 0 1 43.5 123Z',
    },
    { line: 3, d: 'M43.5 112h85' },
    {
      line: 3,
      d: 'M42 96A14 14 0 0 1 56 82h60a14 14 0 0 1 14 14v27a14 14 0 0 1-14 14H56a14 14 0 0 1-14-14Z',
    },
    {
      fill: colors.white,
      line: 3,
      d: 'M130 99a3 3 0 0 1 3-3h7a3 3 0 0 1 3 3v21a3 3 0 0 1-3 3h-7a3 3 0 0 1-3-3Z',
    },
    {
      fill: colors.white,
      line: 3,
      d: 'M182.36 82.61a3 3 0 0 1 3.96-1.52l14.62 6.51a3 3 0 0 1 1.52 3.96l-1.22 2.74a3 3 0 0 1-3.97 1.52l-14.61-6.51a3 3 0 0 1-1.52-3.96Z',
    },
    {
      fill: colors.accentB100,
      line: 3,
      d: 'M194.96 64.14a7 7 0 0 1 9.24-3.55h0a7 7 0 0 1 3.55 9.25l-7.73 17.35-12.79-5.69Z',
    },
    { line: 3, d: 'M189.97 92.57l-8.14 18.27' },
    { fill: colors.accentB400, line: 3, d: 'M163 85l4.45 8.73a5 5 0 1 1-8.9 0Z' },
    { line: 3, d: 'M20 137H222' },
    { line: 3, d: 'M66 66 60 55m26 7V50m20 16 6-11' },
  ],
})

/**
 * The upright line ends at y 22 and its round cap at 23.5, so it just clears the drop's tip at
 * 23.7.
 */
export const OopsImage = picture({
  width: 105,
  height: 46,
  shapes: [
    {
      line: 3,
      d: 'M3 23a10 10 0 1 1 20 0A10 10 0 1 1 3 23Zm25 0a10 10 0 1 1 20 0 10 10 0 1 1-20 0Zm25 0a10 10 0 1 1 20 0 10 10 0 1 1-20 0Zm0 0V43M90.5 16.4A5.9 5.3 0 0 0 84.6 13c-3.3 0-5.7 1.8-5.7 4.7C78.9 24.3 91 21 91 27.9c0 3.2-2.7 5.1-6.2 5.1A6.9 6.4 0 0 1 78 28.9',
    },
    { line: 3, d: 'M100 4V22' },
    { fill: colors.accentB600, d: 'M100 23.7l2.94 5.1a3.4 3.4 0 1 1-5.88 0Z' },
  ],
})
