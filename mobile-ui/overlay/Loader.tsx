/*
 * Draws the turning ring at size 30; `id` lets a dialog without a heading take its name from the
 * ring, and `customStyles` come last, so they win.
 */
import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { accessibility } from '../accessibility'
import { TurningRing } from './TurningRing'

type Props = { id?: string; color?: ColorValue; customStyles?: StyleProp<ViewStyle> }

export const Loader = ({ id, color, customStyles }: Props) => (
  <TurningRing
    id={id}
    size={30}
    color={color}
    style={[styles.place, customStyles]}
    {...accessibility('loading-indicator')}
  />
)

const styles = StyleSheet.create({ place: { left: '45%' } })
