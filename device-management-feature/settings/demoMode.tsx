/*
 * Switches the demo mode and shows a notice for a while when it goes on. Whether the mode is on
 * lives in a shared store, while the notice and its timer belong to the component that uses the
 * hook. That component passes hideNotice to DemoModeNotice, so the close button and the timer end
 * the notice in the same way.
 */
import type { Device } from '@qv/device-records/devices/Device'
import { AlertText } from '@qv/mobile-ui/base/LiveText'
import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { CheckIcon } from '@qv/mobile-ui/icons/markIcons'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDemoModeStore } from '../demoModeStore'
import { logEvent } from './settingsLog'

const noticeMs = 5000

/** Switched on, it is explained for a moment. */
export function useDemoModeSwitch(device: Device) {
  const { enabled: isOn, setEnabled } = useDemoModeStore()
  const [isNoticeShown, setNoticeShown] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  // The ref is read at unmount and not when the effect runs, so it is the latest timer that is
  // stopped.
  useEffect(() => () => clearTimeout(timer.current), [])

  function hideNotice() {
    // When the notice is closed by hand, its timer must not run on, or it could cut short a later
    // notice.
    clearTimeout(timer.current)
    setNoticeShown(false)
  }

  function toggle() {
    if (!isOn) {
      // An earlier timer is stopped first, so that each notice gets its full five seconds.
      clearTimeout(timer.current)
      timer.current = setTimeout(hideNotice, noticeMs)
      setNoticeShown(true)
    }
    // isOn is still the value from before the press: if it is false, "Enable" is logged and the
    // store is set to true.
    logEvent(device, `Device_Management_${isOn ? 'Disable' : 'Enable'}_Demo_Mode`)
    setEnabled(!isOn)
  }

  return { isOn, toggle, isNoticeShown, hideNotice }
}

type Props = { text?: string; onClose: () => void }

/** Lies over the lower end of the page. */
export const DemoModeNotice = ({ text, onClose }: Props) => (
  <View style={styles.notice}>
    <CheckIcon color={colors.white} />
    <AlertText role="status" style={styles.text}>
      {text}
    </AlertText>
    <CloseButton
      pressHandler={() => onClose()}
      iconTint={colors.white}
      accessibilityLabel="device-settings-demo-mode-close-btn"
    />
  </View>
)

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    left: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 6,
    paddingLeft: 16,
    backgroundColor: colors.primaryBlack,
  },
  text: { ...textStyles.bodyMedium, flex: 1, color: colors.white },
})
