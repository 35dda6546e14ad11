import { colors } from '@qv/mobile-ui/tokens/colors'

/** What the engine gives to a check that fails can hardly be seen. */
const pale = ['#6D6D6D', '#41464D', '#8E5AF7']

/** An indicator's colour; white before the first check */
export const getColor = (color: string = colors.white) => (pale.includes(color) ? '#CE4348' : color)
