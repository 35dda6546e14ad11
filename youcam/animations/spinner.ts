import { drawing, fill, frames, group, polygon } from '@qv/platform/lottie/drawing'

const pinks = ['#F56767', '#F7807F', '#F59F9F', '#F8B8B8', '#FAD0D0', '#FDE7E7']

/** Six triangles that chase each other in a ring, which swings back a little before each turn */
export const spinner = drawing({
  name: 'skin-consultation-spinner',
  v: '5.6.6',
  fr: 60,
  frames: 80,
  w: 44,
  h: 43,
  layers: [
    {
      name: 'surface1594',
      position: [22, 21.5],
      scale: [133.33, 133.33],
      turn: frames([0, 0], [11, -10], [65, 365], [77, 358], [85, 360]),
      shapes: pinks.map((pink, index) =>
        group([polygon([5, -10.8], [-3.6, -14.6], [-3.2, -7]), fill(pink)], { turn: index * 60 }),
      ),
    },
  ],
})
