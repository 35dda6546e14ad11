/*
 * Draws four placeholder boxes with the same categoryCard style as the real cards, so both share
 * their basic shape.
 */
import { StyleSheet } from 'react-native'
import { Skeleton, SkeletonBox } from '../look/Skeleton'
import { categoryCard } from './categoryCard'

/**
 * Serve only as React keys; their number sets how many boxes appear.
 */
const cards = ['first', 'second', 'third', 'fourth']

/** Stands for the main categories while they load. */
export const CategorySkeleton = ({ isLighttheme }: { isLighttheme?: boolean }) => (
  <Skeleton style={styles.page}>
    {cards.map(card => (
      <SkeletonBox key={card} isLightTheme={isLighttheme} style={categoryCard} />
    ))}
  </Skeleton>
)

/**
 * Boxes that do not fit the page are cut off.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 12, paddingTop: 16, overflow: 'hidden' },
})
