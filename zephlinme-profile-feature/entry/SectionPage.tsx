import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { showQVToast, ToastTypes } from '@qv/mobile-ui/toast/showQVToast'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { appState } from '@qv/platform/appState'
import { useInHand } from '@qv/services/inHand'
import { Logger } from '@qv/services/logging/Logger'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { consultationActions } from '../store/consultationActions'
import { ArrowButton, Direction } from '../widgets/ArrowButton'
import { errorMessage } from './errorMessage'
import type { QuestionsProps } from './pageProps'
import { pages } from './pages'
import { HideHeader } from './useHiddenHeader'

type Props = QuestionsProps & {
  /** That of the whole consultation */
  title: string
}

/** A section of questions, on a page of its own that an arrow closes */
export function SectionPage({ title, ...props }: Props) {
  const { questionnaireId: id, sapId } = props
  const [isHeaderHidden, hideHeader] = useState(false)

  /** Nobody waits for it: the answers stay, and go along with the next save. */
  const save = useEffectEvent(async () => {
    try {
      await consultationActions(id).saveActiveSkinSection(sapId)
    } catch (error) {
      const message = `SkinV3Navigator Error saving questionnaire: ${id}`
      Logger.error(message, 'ZephlinMeNavigator', error)
      showQVToast(ToastTypes.ERROR, errorMessage())
    }
  })
  // Whichever way it closes: by the arrow, the back key, a swipe or a link
  useEffect(() => () => void save(), [])
  // Drawn anew, it would save a section that is half answered.
  useInHand(true)
  // The phone may close the app there. What fails is in the log, and goes along with the next save.
  useEffect(() => {
    const { saveBeforeBackground } = consultationActions(id)
    const changes = appState.onChange(state => {
      if (state !== 'active') saveBeforeBackground().catch(() => {})
    })
    return () => changes.remove()
  }, [id])

  return (
    <SafeArea edges={isHeaderHidden ? [] : ['top']} style={styles.page}>
      {!isHeaderHidden && (
        <PeltoHeader title={title} left={<ArrowButton direction={Direction.DOWN} />} />
      )}
      <View style={styles.body}>
        <HideHeader value={hideHeader}>
          <pages.questions {...props} />
        </HideHeader>
        <QVToast />
      </View>
    </SafeArea>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  body: { flex: 1 },
})
