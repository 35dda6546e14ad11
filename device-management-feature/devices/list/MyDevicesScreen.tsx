import { useContent } from '@pelto/services/content/useContent'
import { BackArrow } from '@qv/mobile-ui/header/HeaderButtons'
import { PageBody } from '@qv/mobile-ui/page/PageBody'
import { TabPage } from '@qv/mobile-ui/page/TabPage'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { useNavigation } from '@react-navigation/native'
import { FlatList, StyleSheet, View } from 'react-native'
import { useGetDevicesByMarket } from '../useGetDevicesByMarket'
import { DeviceRow } from './DeviceRow'
import { FETCH_ALL_MY_DEVICES } from './myDevicesPage'
import { NoDevices } from './NoDevices'

/** The person's devices. There is a way back where the page stands over another one. */
export function MyDevicesScreen() {
  const content = useContent(FETCH_ALL_MY_DEVICES, 'MyDevicesScreen')
  const devices = useGetDevicesByMarket()
  const isTab = useNavigation().getParent()?.getState().type === 'tab'
  return (
    <TabPage title={content.page?.title} left={isTab ? undefined : <BackArrow />}>
      <PageBody content={content} busyLabel="my-devices-busy" errorLabel="my-devices-error">
        {(page, { entries: { states, pictures } }) => (
          <FlatList
            data={devices}
            keyExtractor={({ serialNumber }) => serialNumber}
            renderItem={({ item, index }) => (
              <DeviceRow device={item} index={index} content={{ ...states, ...pictures }} />
            )}
            ItemSeparatorComponent={Separator}
            ListEmptyComponent={<NoDevices page={page} />}
            style={styles.page}
          />
        )}
      </PageBody>
    </TabPage>
  )
}

const Separator = () => <View style={styles.separator} />

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.primaryGray },
  separator: { height: 1 },
})
