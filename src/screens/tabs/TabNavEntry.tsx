/*
 * Builds the tab bar from the market's flags, the feature toggles and the CMS's strings, and hands
 * it to `Navigation`. `tabsOf` decides which tabs there are; each entry then becomes a screen with
 * its icon and label. Since the flags and toggles are subscribed to, tabs can come and go while
 * the frame is shown.
 */
import { colors } from '@qv/mobile-ui'
import { dragByMouse } from '@qv/platform/mouseDrag'
import { phone } from '@qv/platform/phone'
import { accessibility } from '@qv/services/accessibility'
import { commonStringsState } from '@qv/services/cms/commonStrings'
import { useMarketFlagsStore } from '@qv/services/configuration/marketFlags'
import { useFeatureFlagStore } from '@qv/services/featureToggles/featureFlagStore'
import { firstPage, tabsShown } from '@qv/services/navigation/firstPage'
import { useEffect } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSnapshot } from 'valtio'
import { Navigation, type Tab } from './Navigation'
import { TabIcon } from './TabIcon'
import { TabLabel } from './TabLabel'
import { preloadTabs, tabsOf } from './tabs'
import { useActiveDevicePicture } from './useActiveDevicePicture'

/**
 * Without the room for the phone's lower edge, which is added to both height and padding: with an
 * inset of 34 the bar is 104 high, and 70 of it remain for the tabs.
 */
const barHeight = 70

/** The app's main frame: the tab bar, with a navigator behind each tab. */
export function TabNavEntry() {
  const { commonStrings } = useSnapshot(commonStringsState)
  const withoutShop = useMarketFlagsStore(s => s.flags.hidePeltoFeaturesByMarket)
  const withDevices = useMarketFlagsStore(s => s.flags.enabledDevicesMarkets)
  // The value is not used; the subscription makes the frame render again when the toggles change.
  // `isEnabled` comes from `getState()`, which does not subscribe, so without this line the tabs
  // would not follow the toggles.
  useFeatureFlagStore(s => s.featureToggles)
  const { isEnabled } = useFeatureFlagStore.getState()
  const { bottom } = useSafeAreaInsets()
  const { width } = useWindowDimensions()
  const activePicture = useActiveDevicePicture()
  useEffect(dragByMouse, [])
  // Preloading waits for `firstPage`. The `void` keeps the promise from being returned, as React
  // takes what an effect returns for its clean-up function.
  useEffect(() => void firstPage.then(preloadTabs), [])
  useEffect(tabsShown, [])

  const entries = tabsOf({ withoutShop, withDevices }, isEnabled)
  // Follows the window and the number of tabs: 390 wide with five tabs gives 78 each, with three
  // 130. The marker above the icon is sized by it.
  const tabWidth = width / entries.length
  const tabs = entries.map(
    ({ name, component, icon, labelKey, label, testId }): Tab => ({
      name,
      component,
      options: {
        headerShown: false,
        // `state` brings `focused` and `color` from the navigator. Only Devices can show the
        // active device's picture; without one, `TabIcon` draws the icon.
        tabBarIcon: state => (
          <TabIcon
            {...state}
            name={icon}
            testId={testId}
            tabWidth={tabWidth}
            picture={name === 'Devices' ? activePicture : undefined}
          />
        ),
        // An empty or missing string from the CMS gives way to the entry's own label.
        tabBarLabel: state => <TabLabel {...state} text={commonStrings[labelKey] || label} />,
      },
    }),
  )

  return (
    <View style={styles.frame} {...accessibility('tab-nav-entry-container')}>
      <Navigation
        tabs={tabs}
        screenOptions={{
          tabBarActiveTintColor: colors.accentA400,
          tabBarLabelPosition: 'below-icon',
          // There it would stand between the keyboard and what is typed; on iPhones it lies below.
          tabBarHideOnKeyboard: phone.platform === 'android',
          tabBarStyle: {
            height: barHeight + bottom,
            paddingBottom: bottom,
            backgroundColor: colors.white,
          },
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ frame: { flex: 1, width: '100%', height: '100%' } })
