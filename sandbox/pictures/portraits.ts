/*
 * Shows each device and each treatment head alone on a square scene of 300 by 300. Two helpers fix
 * place, size and turn, so pictures of the same kind differ only in the line or head and, for the
 * bodies, the wall. The shadow comes first in each list and so lies beneath.
 */
import { type BodyLine, bodyDevice, glisane, type Head, treatmentHead } from './devices.ts'
import { shadow } from './packs.ts'
import type { Drawing } from './pen.ts'
import { at, scenes, type walls } from './setting.ts'

const square = scenes(300, 300)

/**
 * The inner `at` moves the device's point 70, 156 to the origin, so that the outer one turns it
 * about that point.
 */
const bodyPortrait = (line: BodyLine, wall: keyof typeof walls) =>
  square(wall, [120, 110], pen => [
    at(120, 284, shadow(pen, 130, 0.25)),
    at(144, 152, at(-70, -156, bodyDevice(pen, line)), 0.98, 36),
  ])

const headPortrait = (head: Head) =>
  square('lilac', [120, 110], pen => [
    at(150, 262, shadow(pen, 120)),
    at(150, 146, treatmentHead(pen, head), 2.4),
  ])

/** The devices and their heads, each alone on light ground. */
export const portraits = {
  glisane: square('lilac', [120, 110], pen => [
    at(120, 284, shadow(pen, 130, 0.25)),
    at(146, 152, at(-60, -152, glisane(pen, 'normal')), 1.02, 36),
  ]),
  corvessa: bodyPortrait('corvessa', 'sky'),
  tandrel: bodyPortrait('tandrel', 'mauve'),
  ferrow: bodyPortrait('ferrow', 'sage'),
  'head-gentle': headPortrait('gentle'),
  'head-normal': headPortrait('normal'),
  'head-firm': headPortrait('firm'),
  'head-accent': headPortrait('accent'),
} satisfies Record<string, Drawing>
