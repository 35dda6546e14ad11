/*
 * Collects the small line icons and answer marks of a consultation, all keyed with section-. Most
 * are 24 square and come from one helper that sets stroke and colour, while the rest bring their
 * own size and fixed colours. Shapes needed on both light and dark ground are kept once as strings
 * and drawn in two colours.
 */
import type { Drawing } from './pen.ts'

/** Lines in one colour, which the app may change. */
export const icon = (lines: string, colour = '#252525'): Drawing => ({
  width: 24,
  height: 24,
  // The group sets fill to none, so a closed path such as the warning triangle stays an outline
  // unless a shape overrides it.
  draw: () =>
    `<g fill="none" stroke="${colour}" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round">${lines}</g>`,
})

// These also stand on dark ground.
const goals = '<path d="M5 22V3M5 4C9 2 12 6 19 4V13C12 15 9 11 5 13"/>'
const close = '<path d="M5 5L19 19M19 5L5 19"/>'
const chevron = '<path d="M9 5L16 12L9 19"/>'
const products = '<path d="M8 21V11H16V21ZM10 11V8H14V11M11 8V4H13V8M8 15H16"/>'

/**
 * A tiny line with round ends makes a dot: the warning sign's point runs only from 17 to 17.1.
 * Those ending in -light are white copies for dark ground.
 */
export const consultations = {
  'section-lifestyle': icon(
    '<circle cx="12" cy="12" r="4.5"/><path d="M12 2V4M12 20V22M2 12H4M20 12H22M5 5L6.4 6.4M17.6 17.6L19 19M19 5L17.6 6.4M6.4 17.6L5 19"/>',
  ),
  'section-diet': icon(
    '<path d="M12 8C9 5.5 4 7 4 12.5C4 17 7.5 21 10 21C11 21 11.3 20.5 12 20.5C12.7 20.5 13 21 14 21C16.5 21 20 17 20 12.5C20 7 15 5.5 12 8ZM12 8C12 5.5 13 3.5 15.5 3"/>',
  ),
  'section-mind': icon(
    '<path d="M9 21V18H7.5C6.5 18 6 17.5 6 16.5V14L4 13L6 9.5C6 5.5 9 3 12.5 3C16.5 3 19.5 6 19.5 9.8C19.5 12.5 18 14 16.5 15.5V21"/>',
  ),
  'section-body': icon(
    '<circle cx="12" cy="5" r="2.5"/><path d="M4 9.5C9 11 15 11 20 9.5M9.5 10.5V15L8 22M14.5 10.5V15L16 22M9.5 15H14.5"/>',
  ),
  'section-you': icon(
    '<circle cx="12" cy="8" r="4.5"/><path d="M3.5 21C4.5 16 8 14.5 12 14.5S19.5 16 20.5 21"/>',
  ),
  'section-photo': icon(
    '<path d="M3 7.5H7L9 4.5H15L17 7.5H21V19.5H3Z"/><circle cx="12" cy="13" r="3.8"/>',
  ),
  'section-skin': icon(
    '<path d="M12 3C15.5 7.5 18.5 11 18.5 14.8A6.5 6.5 0 0 1 5.5 14.8C5.5 11 8.5 7.5 12 3ZM9 15A3 3 0 0 0 12 18"/>',
  ),
  'section-products': icon(products),
  'section-products-light': icon(products, '#FFFFFF'),
  'section-goals': icon(goals),
  'section-goals-light': icon(goals, '#FFFFFF'),
  'section-all': icon('<path d="M4 6H5M9 6H20M4 12H5M9 12H20M4 18H5M9 18H20"/>'),
  'section-leave': icon('<path d="M14 4H5V20H14M10 12H21M17 8L21 12L17 16"/>'),
  'section-close': icon(close),
  'section-close-light': icon(close, '#FFFFFF'),
  'section-chevron': icon(chevron),
  'section-chevron-light': icon(chevron, '#FFFFFF'),
  'section-warning': icon('<path d="M12 3L22 20H2ZM12 9V14M12 17V17.1"/>'),
  'section-mail': icon('<path d="M3 6H21V18H3ZM3 7L12 13L21 7"/>'),
  // On a dark button
  'section-edit': {
    width: 16,
    height: 16,
    // Its white is fixed, so it would vanish on a light page.
    draw: () =>
      '<path d="M2.5 13.5L3.3 10.3L11 2.6L13.4 5L5.7 12.7ZM9.6 4L12 6.4" fill="none" stroke="#FFFFFF" stroke-width="1.3" stroke-linejoin="round"/>',
  },
  'section-done': {
    width: 32,
    height: 32,
    draw: () =>
      '<circle cx="16" cy="16" r="16" fill="#809D88"/><path d="M9 16.5L14 21.5L23 11.5" fill="none" stroke="#FFFFFF" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"/>',
  },
  'section-unanswered': {
    width: 32,
    height: 32,
    // Radius 14.5 plus half of the stroke, 1.5, makes 16, so the mark is as large as the finished
    // one.
    draw: () =>
      '<circle cx="16" cy="16" r="14.5" fill="#FFFFFF" stroke="#B2B2B2" stroke-width="3"/>',
  },
  'section-open': {
    width: 16,
    height: 16,
    // Again the edge is reached exactly: 7 plus half the stroke of 2 is 8.
    draw: () => '<circle cx="8" cy="8" r="7" fill="#FFFFFF" stroke="#B2B2B2" stroke-width="2"/>',
  },
} satisfies Record<string, Drawing>
