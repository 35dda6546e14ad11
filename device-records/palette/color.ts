/** Of a colour of six hex digits, with or without "#". */
const component = (index: number) => (color: string) =>
  Number.parseInt(color.replace('#', '').slice(index * 2, index * 2 + 2), 16)

// Each from 0 to 255.
export const hexToR = component(0)
export const hexToG = component(1)
export const hexToB = component(2)

export const rgbToHex = (...components: [red: number, green: number, blue: number]) =>
  `#${components.map(it => it.toString(16).padStart(2, '0')).join('')}`

/** Above 1 the colour becomes darker, below 1 lighter, each component by the same share. */
export function shadeColor(color: string, factor: number) {
  const shade = (component: number) => Math.min(Math.round(component / factor), 255)
  return rgbToHex(shade(hexToR(color)), shade(hexToG(color)), shade(hexToB(color)))
}

const linear = (component: number) => {
  const share = component / 255
  return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
}

/** Black or white, whichever reads better on a colour: by luminance, or by a simpler weighting. */
export function computeTextColor(color: string, simple = false) {
  const [red, green, blue] = [hexToR(color), hexToG(color), hexToB(color)]
  const isBright = simple
    ? 0.299 * red + 0.587 * green + 0.114 * blue > 186
    : 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue) > 0.179
  return isBright ? '#000000' : '#ffffff'
}
