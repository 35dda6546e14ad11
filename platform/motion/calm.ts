import type { Motion } from './contract'

const onlyFades = ({ from }: Motion) => Object.keys(from).every(name => name === 'opacity')

/**
 * What is left of motions for people who want less of them: what fades still does, and the rest is
 * in its place at once, or stays there where it would go on for ever.
 */
export const calm = (motions: Motion[]) =>
  motions
    .filter(motion => onlyFades(motion) || !motion.repeats)
    .map(motion => (onlyFades(motion) ? motion : { ...motion, ms: 1 }))
