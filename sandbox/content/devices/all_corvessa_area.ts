/*
 * Lists the areas of the body that a routine can treat, each with its number, routine type,
 * region, name and four pictures. Areas with a left and a right side go through pair, which calls
 * area twice; the others call area directly, and the spreads make one flat list of both. The
 * numbers run from 0 for restore, from 100 for revitalize and from 200 for recover.
 */
import { type Localized, text } from '../../cms/fields.ts'
import type { BodyArea } from '../../pictures/bodyAreas.ts'
import { picture } from '../../pictures/index.ts'
import { bodyParts } from './bodyParts.ts'
import { sided, type Words } from './sided.ts'

/**
 * These match the type numbers in all_corvessa_area_category, so the order of the names counts.
 */
const [legs, torso, arms] = [0, 1, 2] as const
/**
 * The same 0, 1 and 2 appear as routine_type in the product sets and consideration sets.
 */
const [restore, revitalize, recover] = [0, 1, 2] as const

/**
 * One drawing name yields four pictures: 'torso' needs area-torso, area-start-torso,
 * area-run-torso and area-done-torso. The meter flag comes out true for types 6, 11 to 14 and 17
 * alone.
 */
const area = (
  type: number,
  routine_type: number,
  category: number,
  name: Localized,
  drawing: BodyArea,
) => ({
  type,
  routine_type,
  category,
  name,
  iconConnection: picture(`area-${drawing}`),
  pre_run_imageConnection: picture(`area-start-${drawing}`),
  run_imageConnection: picture(`area-run-${drawing}`),
  complete_imageConnection: picture(`area-done-${drawing}`),
  // A routine that restores works without serum, but for the trunk.
  force_product_meter: routine_type === restore && category === torso,
})

/**
 * The drawings that exist for a left side, with the prefix cut off: 'left-calf' gives 'calf'. The
 * inner condition goes through the union name by name and drops those without the prefix. The
 * right side is checked where pair hands its drawing to area.
 */
type Twice = BodyArea extends infer Area
  ? Area extends `left-${infer Name}`
    ? Name
    : never
  : never

/** The left one, and the right one under the next number. */
const pair = (type: number, routineType: number, category: number, name: Words, drawing: Twice) =>
  (['left', 'right'] as const).map((side, place) =>
    area(type + place, routineType, category, sided(side, name), `${side}-${drawing}`),
  )

/**
 * A pair uses up two numbers: the one at 7 makes 7 for the left arm and 8 for the right, so the
 * next entry starts at 9. Nothing here checks for overlaps. One drawing may serve several types,
 * as 'calf' does for 9 and 200, so an area is told by its type, not by its picture.
 */
export const all_corvessa_area = {
  title: 'Areas of the body',
  areas: [
    ...pair(0, restore, legs, bodyParts.lowerLeg, 'lower-leg'),
    ...pair(2, restore, legs, bodyParts.upperLeg, 'upper-leg'),
    ...pair(4, restore, legs, bodyParts.fullLeg, 'full-leg'),
    area(6, restore, torso, text(bodyParts.abdomen), 'abdomen'),
    ...pair(7, restore, arms, bodyParts.arm, 'arm'),
    ...pair(9, restore, legs, bodyParts.lowerLegBack, 'calf'),
    ...pair(11, restore, torso, bodyParts.sideBack, 'side-back'),
    ...pair(13, restore, torso, bodyParts.trapezius, 'trapezius'),
    ...pair(15, restore, arms, bodyParts.shoulder, 'shoulder'),
    area(17, restore, torso, text(bodyParts.lowerAbdomen), 'lower-abdomen'),
    ...pair(18, restore, arms, bodyParts.forearm, 'forearm'),

    ...pair(100, revitalize, legs, bodyParts.thighAndButtock, 'thigh-buttock'),
    area(102, revitalize, torso, text(bodyParts.abdomen), 'abdomen'),
    ...pair(103, revitalize, arms, bodyParts.upperArm, 'upper-arm'),

    ...pair(200, recover, legs, bodyParts.calf, 'calf'),
    ...pair(202, recover, legs, bodyParts.hamstring, 'hamstring'),
    ...pair(204, recover, legs, bodyParts.quad, 'upper-leg'),
    ...pair(206, recover, legs, bodyParts.glute, 'buttock'),
    ...pair(208, recover, legs, bodyParts.fullLeg, 'full-leg'),
    ...pair(210, recover, torso, bodyParts.abdomen, 'half-abdomen'),
    ...pair(212, recover, torso, bodyParts.obliques, 'obliques'),
    area(214, recover, torso, text(bodyParts.torso), 'torso'),
    ...pair(215, recover, arms, bodyParts.shoulder, 'shoulder'),
    ...pair(217, recover, arms, bodyParts.triceps, 'triceps'),
    ...pair(219, recover, arms, bodyParts.biceps, 'upper-arm'),
    ...pair(221, recover, arms, bodyParts.forearm, 'forearm'),
    ...pair(223, recover, arms, bodyParts.fullArm, 'arm'),
  ],
}
