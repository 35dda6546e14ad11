/*
 * Shows the library's two tabs, with Discover under one and the person's own routines by kind
 * under the other. The chosen tab comes from the screen above and goes back through onTab. Loading
 * and pulling to refresh belong to useLoadRoutines, while the lists come from the stores and so
 * follow each change there.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { useMyRoutineStore } from '@qv/device-records/routines/routineStores'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { RefreshControl } from '@qv/platform/refreshControl'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useDeviceColors } from '../../look/useDeviceColors'
import { Discover } from './Discover'
import { type LibraryTab, LibraryTabs } from './LibraryTabs'
import { RoutineKinds } from './RoutineKinds'
import type { LibraryTexts } from './routineLibraryPage'
import { useLibraryActions } from './useLibraryActions'
import { useLoadRoutines } from './useLoadRoutines'

type Props = {
  device: Device
  fromLumbra: boolean
  /**
   * Held by the screen outside LibraryPage, so the choice does not depend on this component
   * staying mounted.
   */
  tab: LibraryTab
  onTab: (tab: LibraryTab) => void
  texts: LibraryTexts
}

export function RoutineLibrary({ device, fromLumbra, tab, onTab, texts }: Props) {
  const myRoutines = useMyRoutineStore(s => s.myRoutines)
  const actions = useLibraryActions(device, fromLumbra, texts)
  const { isRefreshing, refresh } = useLoadRoutines(device, texts)
  const { distractor } = useDeviceColors(device)
  // What both tabs need. Discover also gets fromLumbra, to pass it on to the full library.
  const parts = { device, actions, texts }
  // The scroll view has the tab as its key, so a change of tab mounts a new one that starts at the
  // top instead of keeping the other tab's position.
  return (
    <View style={styles.page}>
      <LibraryTabs
        tabs={[
          { tab: 'discover', label: texts.discover_tab_label },
          { tab: 'myRoutines', label: texts.my_routines_tab_label },
        ]}
        selected={tab}
        onSelect={onTab}
      />
      <ScrollView
        key={tab}
        refreshControl={
          <RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={distractor} />
        }
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {tab === 'discover' ? (
          <Discover fromLumbra={fromLumbra} {...parts} />
        ) : (
          <RoutineKinds routines={myRoutines} {...parts} />
        )}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryWhite },
  content: { paddingBottom: 24 },
})
