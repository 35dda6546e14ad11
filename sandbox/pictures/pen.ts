/**
 * A stop of a gradient: a colour, and if need be its opacity and its place in percent:
 * '#FFFFFF', '#FFFFFF/0.4', '#FFFFFF/0@70'. Stops without a place stand at even distances.
 */
export type Stop = string

export type Drawing = { width: number; height: number; draw: (pen: Pen) => string }

export function svg({ width, height, draw }: Drawing) {
  const pen = new Pen()
  const shapes = draw(pen)
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${pen.definitions}${shapes}</svg>`
}

/** Collects what the shapes of one drawing refer to, and hands out the references. */
export class Pen {
  #definitions = new Map<string, string>()

  /** Fills that change from a shape's top to its bottom. */
  down = (...stops: Stop[]) => this.#linear('x2="0" y2="1"', stops)

  /** From its left to its right. */
  across = (...stops: Stop[]) => this.#linear('', stops)

  /** From its upper left to its lower right. */
  slant = (...stops: Stop[]) => this.#linear('x2="1" y2="1"', stops)

  /** From its middle outwards. */
  round = (...stops: Stop[]) => this.#define('radialGradient', '', stopElements(stops))

  /** Whatever lies within the shapes, for `clip-path`. */
  clip = (shapes: string) => this.#define('clipPath', '', shapes)

  get definitions() {
    return `<defs>${[...this.#definitions].map(([text, id]) => text.replace(' ', ` id="${id}" `)).join('')}</defs>`
  }

  #linear(direction: string, stops: Stop[]) {
    return this.#define('linearGradient', direction, stopElements(stops))
  }

  #define(element: string, attributes: string, content: string) {
    const text = `<${element} ${attributes}>${content}</${element}>`
    const id = this.#definitions.get(text) ?? `d${this.#definitions.size}`
    this.#definitions.set(text, id)
    return `url(#${id})`
  }
}

function stopElements(stops: Stop[]) {
  return stops
    .map((stop, index) => {
      const [, colour, opacity, place] = /^([^/@]+)(?:\/([^@]+))?(?:@(.+))?$/.exec(stop) ?? []
      const offset = place ? Number(place) / 100 : index / Math.max(1, stops.length - 1)
      const faint = opacity ? ` stop-opacity="${opacity}"` : ''
      return `<stop offset="${Number(offset.toFixed(3))}" stop-color="${colour}"${faint}/>`
    })
    .join('')
}
