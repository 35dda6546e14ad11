const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/'

/** Takes numbers of so many bits each, and gives their bits in numbers of another size. */
function regroup(numbers: number[], from: number, to: number): number[] {
  let rest = 0
  let held = 0
  return numbers.flatMap(number => {
    rest = ((rest << from) | number) & 0xffff
    held += from
    const whole: number[] = []
    for (; held >= to; held -= to) whole.push((rest >> (held - to)) & (2 ** to - 1))
    return whole
  })
}

export function decodeBase64(text: string): string {
  const digits = text.replace(/[\s=]/g, '')
  if (/[^\w+/]|_/.test(digits)) throw new TypeError('The text is not in base64')
  const numbers = [...digits].map(letter => letters.indexOf(letter))
  return String.fromCharCode(...regroup(numbers, 6, 8))
}

export function encodeBase64(binary: string): string {
  const padding = (3 - (binary.length % 3)) % 3
  const bytes = [...`${binary}${'\0'.repeat(padding)}`].map(letter => letter.charCodeAt(0))
  const digits = regroup(bytes, 8, 6).map(number => letters[number])
  return digits.join('').slice(0, digits.length - padding) + '='.repeat(padding)
}

/** Reading and making the tokens of a sign-in takes what React Native does not promise to have. */
export function installBase64() {
  globalThis.atob ??= decodeBase64
  globalThis.btoa ??= encodeBase64
}
