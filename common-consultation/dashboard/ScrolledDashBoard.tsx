/*
 * Puts the dashboard on a scrolling page and connects its routes to the opener from useOpenPage.
 */
import { colors } from '@qv/mobile-ui/tokens/colors'
import type { ComponentProps } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { useOpenPage } from '../drawer/useOpenPage'
import { CommonDashBoard } from './CommonDashBoard'

type Props = Pick<ComponentProps<typeof CommonDashBoard>, 'data' | 'profileData' | 'bgColor'>

/** The sections of a consultation above its button. They count anew when something was saved. */
export function ScrolledDashBoard(props: Props) {
  const openPage = useOpenPage()
  // The serialized profile as key mounts the dashboard anew on a changed profile, which resets its
  // frozen progress and also a closed hint. With count at 0, the fifth section is dimmed while it
  // is open.
  return (
    <ScrollView style={styles.page}>
      <CommonDashBoard
        key={JSON.stringify(props.profileData)}
        count={0}
        navigateToSection={openPage}
        {...props}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.primaryGray } })
