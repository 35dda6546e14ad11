/*
 * Turns line and solid drawings into icons that take a width and a height, though vectorIcon knows
 * only one size. Each export calls headerIcon once, when the module loads, and gets a component
 * with a default size of 24 and a dark default colour.
 */
import { type VectorIconProps, vectorIcon } from '../icons/vectorIcon'

type Props = Omit<VectorIconProps, 'size'> & { width?: number; height?: number }

/**
 * The smaller side counts, so the icon fits into the space: 30 by 20 gives a size of 20. A width
 * alone sets both.
 */
const headerIcon = (drawing: Parameters<typeof vectorIcon>[0]) => {
  // Made once per drawing, outside the component; made within it, each render would give a new
  // component type and React would mount the icon anew.
  const Icon = vectorIcon(drawing)
  return ({ width = 24, height = width, color = '#252525', ...rest }: Props) => (
    <Icon size={Math.min(width, height)} color={color} {...rest} />
  )
}

export const AccountIcon = headerIcon({
  line: 'M7.75 7.75a4.25 4.25 0 1 1 8.5 0 4.25 4.25 0 1 1-8.5 0ZM4 20.5c.5-3.6 3.75-5.5 8-5.5s7.5 1.9 8 5.5',
})
export const BackArrowIcon = headerIcon({ line: 'M20.25 12H4M11 5 4 12l7 7' })
export const CloseXIcon = headerIcon({ line: 'M5.5 5.5l13 13M18.5 5.5l-13 13' })
export const EditIcon = headerIcon({
  line: 'M17.02 3.16a1.3 1.3 0 0 1 1.84 0l1.98 1.98a1.3 1.3 0 0 1 0 1.84L10.1 17.72a.8.8 0 0 1-.35.21L5.67 19.07a.6.6 0 0 1-.74-.74l1.14-4.08a.8.8 0 0 1 .21-.35ZM14.97 5.21l3.82 3.82',
})

export const CartImage = headerIcon({
  line: 'M4.84 5.33A2.5 2.5 0 0 1 7.33 3h9.34a2.5 2.5 0 0 1 2.49 2.33l.9 13A2.5 2.5 0 0 1 17.57 21H6.43a2.5 2.5 0 0 1-2.49-2.67ZM8.25 7.25a3.75 3.75 0 0 0 7.5 0',
})
/** A full bag; its upper half is dark, so that the number of items can stand on it. */
export const CartOpenImage = headerIcon({
  solid:
    'M4.09 5.23a3.2 3.2 0 0 1 3.2-2.98h9.42a3.2 3.2 0 0 1 3.2 2.98l.9 13.1a3.2 3.2 0 0 1-3.19 3.42H6.38a3.2 3.2 0 0 1-3.19-3.42ZM16.5 13.4a4.5 4.5 0 0 1-9 0 .75.75 0 0 1 1.5 0 3 3 0 0 0 6 0 .75.75 0 0 1 1.5 0Z',
})
