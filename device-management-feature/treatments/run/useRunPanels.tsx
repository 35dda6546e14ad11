import { pictureSource } from '@pelto/services/content/picture'
import { Distractor } from '@qv/achievements-feature/views/Distractor'
import { ContentText } from '@qv/mobile-ui/base/ContentText'
import { Heading } from '@qv/mobile-ui/base/Heading'
import { OverlayStyle } from '@qv/mobile-ui/overlay/overlayStore'
import { showOverlay } from '@qv/mobile-ui/overlay/showOverlay'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { textStyles } from '@qv/mobile-ui/tokens/typography'
import { Image } from 'expo-image'
import { useEffect } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useStore } from 'zustand'
import type { Device } from '../../devices/Device'
import type { DeviceColors } from '../../look/deviceColors'
import { ReconnectDeviceDistractor } from '../../run/ReconnectDeviceDistractor'
import { RunAlertPanel } from './RunAlertPanel'
import type { TreatmentRun } from './treatmentRun'
import type { TreatmentRunTexts } from './treatmentRunPage'

type Props = { run: TreatmentRun; device: Device; texts: TreatmentRunTexts; look: DeviceColors }

/** All that a run puts over its screen, each for as long as the run wants it. It goes with the screen. */
export function useRunPanels({ run, device, texts, look }: Props) {
  const alert = useStore(run.view, s => s.alert)
  const busy = useStore(run.view, s => s.busy)
  const isReconnecting = useStore(run.view, s => s.isReconnecting)
  const isScoring = useStore(run.view, s => s.isScoring)

  useEffect(() => {
    if (isScoring) return showOverlay(() => <ScorePanel texts={texts} />)
  }, [isScoring, texts])

  useEffect(() => {
    if (!busy) return
    const buttons = [{ text: texts.end_treatment_button_text, onButtonPress: run.end }]
    return showOverlay(
      () => <Distractor color={look.distractor} message={busy} buttons={buttons} />,
      OverlayStyle.Transparent,
    )
  }, [busy, run, texts, look])

  useEffect(() => {
    if (alert)
      return showOverlay(() => <RunAlertPanel alert={alert} device={device} texts={texts} />)
  }, [alert, device, texts])

  useEffect(() => {
    if (isReconnecting)
      return showOverlay(() => (
        <ReconnectDeviceDistractor deviceColors={look} onExpired={run.giveUpWaiting} />
      ))
  }, [isReconnecting, run, look])
}

/** Shown while the service works out what the treatment was worth. */
function ScorePanel({ texts }: { texts: TreatmentRunTexts }) {
  const { width } = useWindowDimensions()
  return (
    <View style={styles.panel}>
      <Heading style={styles.title}>{texts.kexi_score_distractor_title}</Heading>
      <ContentText style={styles.subtitle}>{texts.kexi_score_distractor_subtitle}</ContentText>
      <Image
        source={pictureSource(texts.kexi_score_distractor_imageConnection)}
        contentFit="cover"
        style={{ width: width * 0.4, height: width * 0.4 }}
      />
    </View>
  )
}

const centred = { color: colors.primaryBlack, textAlign: 'center' } as const

const styles = StyleSheet.create({
  panel: { alignItems: 'center', margin: 30 },
  title: { ...textStyles.bodyLargeBold, ...centred, marginBottom: 12 },
  subtitle: { ...textStyles.bodyLarge, ...centred },
})
