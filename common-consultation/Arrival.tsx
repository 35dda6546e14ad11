import { leadTo } from '@qv/platform/leadTo'
import { type ComponentRef, useEffect, useRef } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'

/**
 * The head of a page that takes the place of another. The button that was pressed has gone with that
 * one, so the keyboard and the screen reader go on from here.
 */
export function Arrival({ style, ...head }: ViewProps) {
  const place = useRef<ComponentRef<typeof View>>(null)
  useEffect(() => leadTo(place.current), [])
  return (
    <View ref={place} collapsable={false} tabIndex={-1} style={[styles.place, style]} {...head} />
  )
}

const styles = StyleSheet.create({ place: { outlineStyle: 'solid', outlineWidth: 0 } })
