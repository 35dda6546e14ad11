import type { Entry } from '@qv/services/content/contentQuery'
import { type Answer, flag, text } from '@qv/services/content/fields'

/** What the camera reads of `all_you_cam`; `title` is for the sheet around it. */
export const cameraFields = {
  title: text,
  lighting: text,
  straight: text,
  position: text,
  instruction: text,
  take_photo_in: text,
  retake: text,
  analyze: text,
  analyzing: text,
  wait: text,
  scroll_text: text,
  continue: text,
  // What the engine says of a picture, by its own words
  look_straight: text,
  too_far_away: text,
  move_backward: text,
  too_low: text,
  too_high: text,
  too_left: text,
  too_right: text,
  too_dark: text,
  uneven: text,
  backlighting: text,
  overexposed: text,
  underexposed: text,
  no: text,
  yes: text,
  front: text,
  left: text,
  too_small: text,
  out_of_boundary: text,
  over_expo: text,
  under_expo: text,
  // What the result can show, and whether it is offered
  all: text,
  wrinkles: text,
  spots: text,
  texture: text,
  dark_circles: text,
  redness: text,
  oiliness: text,
  moisture: text,
  features_toggle: {
    wrinkles: flag,
    spots: flag,
    texture: flag,
    dark_circles: flag,
    redness: flag,
    oiliness: flag,
    moisture: flag,
  },
}

export type CameraContent = Entry<Answer<typeof cameraFields>>

/** A text whose name was not written by us; there may be none. */
export function textNamed(content: CameraContent, name: string) {
  const texts: Record<string, unknown> = content
  const found = texts[name]
  return typeof found === 'string' ? found : ''
}
