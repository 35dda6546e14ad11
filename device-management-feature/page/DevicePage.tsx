import { CloseButton } from '@qv/mobile-ui/header/HeaderButtons'
import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { PageBusy } from '@qv/mobile-ui/page/PageBusy'
import { PageError } from '@qv/mobile-ui/page/PageError'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { accessibility } from '@qv/services/accessibility'
import type { Content } from '@qv/services/content/useContent'
import type { ReactNode } from 'react'
import { type ColorValue, StyleSheet, View } from 'react-native'
import { BluetoothNotice, BluetoothSettingsButton } from '../bluetooth/BluetoothNotice'
import type { BluetoothObstacle } from '../bluetooth/bluetoothObstacle'

type Props = {
  /** The page's test identifier; those of its states begin with it. */
  label: string
  /** Shown once the page has its texts */
  title?: string
  /** The way out, which also stands over a failure. Without it there is none. */
  onClose?: () => void
  content: Pick<Content<unknown>, 'status'> & {
    errorCode?: string
    reloading?: boolean
    refresh?: () => void
  }
  /** The page is at work before its texts have come. */
  isAtWork?: boolean
  /** What keeps the page from its device now. It says so in place of its own parts. */
  heldUpBy?: BluetoothObstacle
  /** Some phones say that Bluetooth is off although it is on. */
  onTryAnyway?: () => void
  /** Behind the page, down to the phone's lower edge */
  color: ColorValue
  /** The page's main button, in a white bar */
  foot?: ReactNode
  children: ReactNode
}

/** The frame of screens that lead through something with a device, such as pairing or an update. */
export function DevicePage({
  label,
  title,
  onClose,
  content,
  isAtWork = false,
  heldUpBy,
  onTryAnyway,
  color,
  foot: ownFoot,
  children,
}: Props) {
  const { status, errorCode, reloading, refresh = () => {} } = content
  const isWaiting = status === 'loading' && !isAtWork
  const foot = heldUpBy ? <BluetoothSettingsButton obstacle={heldUpBy} /> : ownFoot
  return (
    <SafeArea edges={['top']} style={styles.page} {...accessibility(label)}>
      <PeltoHeader
        title={status === 'ready' ? title : undefined}
        left={onClose && <CloseButton pressHandler={onClose} />}
      />
      {(isWaiting || reloading) && <PageBusy label={`${label}-busy`} />}
      {status === 'failed' ? (
        <PageError label={`${label}-error`} errorCode={errorCode} refresh={refresh} />
      ) : (
        <>
          <View style={[styles.body, { backgroundColor: color }]}>
            {!isWaiting && heldUpBy && (
              <BluetoothNotice obstacle={heldUpBy} onTryAnyway={onTryAnyway} />
            )}
            {!isWaiting && !heldUpBy && children}
          </View>
          <SafeArea edges={['bottom']} style={{ backgroundColor: foot ? colors.white : color }}>
            {!isWaiting && foot && <View style={styles.foot}>{foot}</View>}
          </SafeArea>
        </>
      )}
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1, overflow: 'hidden' },
  foot: { paddingVertical: 12, paddingHorizontal: 20 },
})
