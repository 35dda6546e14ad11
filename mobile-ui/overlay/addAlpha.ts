/** A colour of six digits with an alpha from 0 to 1: ("#FFFFFF", 0.85) gives "#FFFFFFD9". */
export function addAlpha(color: string, alpha: number) {
  const digits = color.startsWith('#') ? color.slice(1, 7) : color
  const share = Math.round(Math.min(Math.max(alpha, 0), 1) * 255)
  return `#${digits}${share.toString(16).toUpperCase().padStart(2, '0')}`
}
