import { BackArrow } from '@qv/mobile-ui'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { accessibility } from '@qv/services/accessibility'
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

type Props = {
  /** The page's test identifier */
  label: string
  title: string | undefined
  isFirst?: boolean
  children: ReactNode
}

/** The frame of the routines' pages. The first of them has a way back where there are no tabs. */
export function RoutineFrame({ label, title, isFirst = false, children }: Props) {
  const isTab = useNavigation().getParent()?.getState().type === 'tab'
  return (
    <View style={styles.page} {...accessibility(label)}>
      <TabPage title={title} left={isFirst && isTab ? undefined : <BackArrow />}>
        {children}
      </TabPage>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
