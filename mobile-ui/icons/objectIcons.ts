/*
 * Builds the glyphs of things such as a parcel, a letter, a card or a house. Where a glyph has an
 * outlined and a filled form, each is a separate drawing, so a change of shape has to be made in
 * both.
 */
import { vectorIcon } from './vectorIcon'

export const PackageCloseIcon = vectorIcon({
  line: 'M11.4 3.33a1.25 1.25 0 0 1 1.2 0l6.75 3.71A1.25 1.25 0 0 1 20 8.14v7.72a1.25 1.25 0 0 1-.65 1.1L12.6 20.67a1.25 1.25 0 0 1-1.2 0L4.65 16.96A1.25 1.25 0 0 1 4 15.86V8.14a1.25 1.25 0 0 1 .65-1.1ZM4.3 7.6 12 11.8l7.7-4.2M12 11.8v9M8 5.25l7.85 4.3',
})
export const MailIcon = vectorIcon({
  line: 'M2.75 7.5A2.5 2.5 0 0 1 5.25 5h13.5a2.5 2.5 0 0 1 2.5 2.5v9a2.5 2.5 0 0 1-2.5 2.5H5.25a2.5 2.5 0 0 1-2.5-2.5Zm.75-1L12 13.25 20.5 6.5',
})
/**
 * The frame is the same as in `MailIcon`; only the lines inside differ.
 */
export const CardIcon = vectorIcon({
  line: 'M2.75 7.5A2.5 2.5 0 0 1 5.25 5h13.5a2.5 2.5 0 0 1 2.5 2.5v9a2.5 2.5 0 0 1-2.5 2.5H5.25a2.5 2.5 0 0 1-2.5-2.5Zm0 2h18.5M6.5 15h4',
})
export const Trash2Icon = vectorIcon({
  line: 'M4 6.5H20M9 6.5V5a1.5 1.5 0 0 1 1.5-1.5h3A1.5 1.5 0 0 1 15 5V6.5m-9.25 0 .8 12.1a2 2 0 0 0 2 1.9h6.9a2 2 0 0 0 2-1.9l.8-12.1M10 10.5v6m4-6v6',
})
export const SquareChat1Icon = vectorIcon({
  line: 'M6.75 4h10.5a3 3 0 0 1 3 3v7.25a3 3 0 0 1-3 3H12.5L8 20.75v-3.5H6.75a3 3 0 0 1-3-3V7a3 3 0 0 1 3-3ZM8 8.75h8M8 12.5h5',
})
export const LinkIcon = vectorIcon({
  line: 'M10 7.5H7.25a4.5 4.5 0 0 0 0 9H10m4-9h2.75a4.5 4.5 0 0 1 0 9H14M8.5 12h7',
})
/**
 * The lines stop at the knobs, which are not filled and would let them show through: the upper one
 * runs to 11, its knob takes 11 to 16, and the line goes on from 16 to 20.25.
 */
export const FilterIcon = vectorIcon({
  line: 'M3.75 7.75H11m5 0h4.25m-16.5 8.5H8m5 0h7.25M11 7.75a2.5 2.5 0 1 1 5 0 2.5 2.5 0 1 1-5 0Zm-3 8.5a2.5 2.5 0 1 1 5 0 2.5 2.5 0 1 1-5 0Z',
})
/**
 * The board's top edge is left open between 9 and 15, where the clip sits.
 */
export const ClipboardIcon = vectorIcon({
  line: 'M9 5H7.25a2 2 0 0 0-2 2V18.75a2 2 0 0 0 2 2h9.5a2 2 0 0 0 2-2V7a2 2 0 0 0-2-2H15M9 4.5a1.25 1.25 0 0 1 1.25-1.25h3.5A1.25 1.25 0 0 1 15 4.5v1a1.25 1.25 0 0 1-1.25 1.25h-3.5A1.25 1.25 0 0 1 9 5.5Zm-.25 9L11 15.75l4.25-4.5',
})
/**
 * Two separate shapes, the pencil's end and its shaft, with a gap between them that shows the
 * background.
 */
export const EditSolidIcon = vectorIcon({
  solid:
    'M17.02 2.88a1.4 1.4 0 0 1 1.98 0L21.12 5a1.4 1.4 0 0 1 0 1.98l-1.2 1.2a.3.3 0 0 1-.42 0L15.82 4.5a.3.3 0 0 1 0-.42ZM14.33 5.57a.3.3 0 0 1 .43 0l3.67 3.67a.3.3 0 0 1 0 .43l-8.14 8.14a.8.8 0 0 1-.3.19L5.48 19.54a.8.8 0 0 1-1.02-1.02L6 14.01a.8.8 0 0 1 .19-.3Z',
})
export const InternetIcon = vectorIcon({
  line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12Zm0 0H21M12 3c2.5 2.35 3.75 5.35 3.75 9S14.5 18.65 12 21c-2.5-2.35-3.75-5.35-3.75-9S9.5 5.35 12 3Z',
})
/**
 * The handle starts at 15.85, 15.85, about 7.2 from the lens's centre at 10.75, so it meets the
 * rim of radius 7 without entering the glass.
 */
export const SearchIcon = vectorIcon({
  line: 'M3.75 10.75a7 7 0 1 1 14 0 7 7 0 1 1-14 0Zm12.1 5.1L20.5 20.5',
})
/**
 * The shoulders end at 5.9 and 18.1, about 9 from the centre, which is on the circle itself.
 */
export const UserCircleIcon = vectorIcon({
  line: 'M3 12a9 9 0 1 1 18 0A9 9 0 1 1 3 12ZM9 9.75a3 3 0 1 1 6 0 3 3 0 1 1-6 0ZM5.9 18.6a6.75 6.75 0 0 1 12.2 0',
})
export const HomeIcon = vectorIcon({
  line: 'M10.56 4.31a2.25 2.25 0 0 1 2.88 0l6 5.02a2.25 2.25 0 0 1 .81 1.72V18A2.25 2.25 0 0 1 18 20.25H6A2.25 2.25 0 0 1 3.75 18V11.05a2.25 2.25 0 0 1 .81-1.72ZM9.25 20.25v-4a2.75 2.75 0 0 1 5.5 0v4',
})
/**
 * The door is a hole under the even-odd rule, open down to the floor at 21.
 */
export const HomeFilledIcon = vectorIcon({
  solid:
    'M10.07 3.72a3 3 0 0 1 3.86 0l6 5.03A3 3 0 0 1 21 11.05V18a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V11.05a3 3 0 0 1 1.07-2.3ZM9.5 21V16.5a2.5 2.5 0 0 1 5 0V21Z',
})
/**
 * The two `h.01` strokes are dots: their round caps make them as wide as the line, so they grow
 * with `strokeWidth`.
 */
export const MoneyIcon = vectorIcon({
  line: 'M2.75 8.25a2.5 2.5 0 0 1 2.5-2.5h13.5a2.5 2.5 0 0 1 2.5 2.5v7.5a2.5 2.5 0 0 1-2.5 2.5H5.25a2.5 2.5 0 0 1-2.5-2.5ZM9.5 12a2.5 2.5 0 1 1 5 0 2.5 2.5 0 1 1-5 0ZM6.25 12h.01m11.49 0h.01',
})
export const MoneyFilledIcon = vectorIcon({
  solid:
    'M2 8.25A3.25 3.25 0 0 1 5.25 5h13.5A3.25 3.25 0 0 1 22 8.25v7.5A3.25 3.25 0 0 1 18.75 19H5.25A3.25 3.25 0 0 1 2 15.75ZM9 12a3 3 0 1 1 6 0 3 3 0 1 1-6 0ZM5 12a1 1 0 1 1 2 0 1 1 0 1 1-2 0Zm12 0a1 1 0 1 1 2 0 1 1 0 1 1-2 0Z',
})
/**
 * Uses the same path as the outlined `HeartIcon`, whose line therefore reaches half its width
 * further out than this shape.
 */
export const HeartFilledIcon = vectorIcon({
  solid:
    'M10.9 19.75l-6.6-6.6A5.45 5.45 0 0 1 12 5.45a5.45 5.45 0 0 1 7.7 7.7l-6.6 6.6a1.55 1.55 0 0 1-2.2 0Z',
})
