/*
 * Builds ticks, crosses, pluses, dots and boxes, several of them both outlined and filled. The
 * pairs are drawn to the same outer size at the default line width of 1.5, so swapping one for the
 * other does not make the icon jump.
 */
import { vectorIcon } from './vectorIcon'

export const CheckIcon = vectorIcon({ line: 'M5 12.5l4.5 4.5L19 7.5' })
export const PlusIcon = vectorIcon({ line: 'M12 5V19M5 12H19' })
export const SubtractIcon = vectorIcon({ line: 'M5 12H19' })
export const MultiplyIcon = vectorIcon({ line: 'M6 6 18 18M18 6 6 18' })
/**
 * The cross is a hole in the disc, not a second colour, so whatever lies behind the icon shows
 * through.
 */
export const MultiplyFilledIcon = vectorIcon({
  solid:
    'M2.25 12a9.75 9.75 0 1 1 19.5 0 9.75 9.75 0 1 1-19.5 0ZM12 10.87l2.47-2.48a.8.8 0 0 1 1.14 1.14L13.13 12l2.48 2.47a.8.8 0 0 1-1.14 1.14L12 13.13 9.53 15.61a.8.8 0 0 1-1.14-1.14L10.87 12 8.39 9.53A.8.8 0 0 1 9.53 8.39Z',
})
/**
 * The circle's radius of 9 plus half a line of 1.5 gives 9.75, the radius of `AddFilledIcon`. With
 * a `strokeWidth` of 2 it would reach 10 and no longer match.
 */
export const AddIcon = vectorIcon({ line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Zm9-4v8M8 12h8' })
export const AddFilledIcon = vectorIcon({
  solid:
    'M2.25 12a9.75 9.75 0 1 1 19.5 0 9.75 9.75 0 1 1-19.5 0Zm8.95-.8V7.9a.8.8 0 0 1 1.6 0v3.3h3.3a.8.8 0 0 1 0 1.6H12.8v3.3a.8.8 0 0 1-1.6 0V12.8H7.9a.8.8 0 0 1 0-1.6Z',
})
export const AddOutlineSquareIcon = vectorIcon({
  line: 'M3.75 6.75a3 3 0 0 1 3-3h10.5a3 3 0 0 1 3 3v10.5a3 3 0 0 1-3 3H6.75a3 3 0 0 1-3-3ZM12 8v8M8 12h8',
})
export const CheckCircleIcon = vectorIcon({
  line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Zm5 .25L10.75 15 16 9.25',
})
export const CheckCircleFilledIcon = vectorIcon({
  solid:
    'M2.25 12a9.75 9.75 0 1 1 19.5 0 9.75 9.75 0 1 1-19.5 0Zm6.35-.35 2.12 2.12 4.65-5.09a.85.85 0 0 1 1.26 1.14l-5.25 5.75a.85.85 0 0 1-1.23.03L7.4 12.85a.85.85 0 0 1 1.2-1.2Z',
})
export const SquareIcon = vectorIcon({
  line: 'M3.75 6.75a3 3 0 0 1 3-3h10.5a3 3 0 0 1 3 3v10.5a3 3 0 0 1-3 3H6.75a3 3 0 0 1-3-3Z',
})
/**
 * The box is that of `SquareIcon`, so ticking it leaves the frame in place. Change the two
 * together.
 */
export const CheckSquareIcon = vectorIcon({
  line: 'M3.75 6.75a3 3 0 0 1 3-3h10.5a3 3 0 0 1 3 3v10.5a3 3 0 0 1-3 3H6.75a3 3 0 0 1-3-3ZM8 12.25 10.75 15 16 9.25',
})
/**
 * Starts at 3 where the outlined box has 3.75, which makes up for the half line of 0.75 outside
 * that outline.
 */
export const CheckSquareFilledIcon = vectorIcon({
  solid:
    'M3 6.75A3.75 3.75 0 0 1 6.75 3h10.5A3.75 3.75 0 0 1 21 6.75v10.5A3.75 3.75 0 0 1 17.25 21H6.75A3.75 3.75 0 0 1 3 17.25Zm5.6 4.9 2.12 2.12 4.65-5.09a.85.85 0 0 1 1.26 1.14l-5.25 5.75a.85.85 0 0 1-1.23.03L7.4 12.85a.85.85 0 0 1 1.2-1.2Z',
})
/**
 * Each dot starts 7 after the one before, at 3.4, 10.4 and 17.4; with a radius of 1.6 their
 * centres are 5, 12 and 19.
 */
export const MoreIcon = vectorIcon({
  solid:
    'M3.4 12a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 1 1-3.2 0Zm7 0a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 1 1-3.2 0Zm7 0a1.6 1.6 0 1 1 3.2 0 1.6 1.6 0 1 1-3.2 0Z',
})
export const MoreFilledIcon = vectorIcon({
  solid:
    'M2.25 12a9.75 9.75 0 1 1 19.5 0 9.75 9.75 0 1 1-19.5 0Zm3.7 0a1.3 1.3 0 1 1 2.6 0 1.3 1.3 0 1 1-2.6 0Zm4.75 0a1.3 1.3 0 1 1 2.6 0 1.3 1.3 0 1 1-2.6 0Zm4.75 0a1.3 1.3 0 1 1 2.6 0 1.3 1.3 0 1 1-2.6 0Z',
})
