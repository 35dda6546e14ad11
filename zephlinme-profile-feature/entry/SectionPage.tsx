import { PeltoHeader } from '@qv/mobile-ui/header/PeltoHeader'
import { SafeArea } from '@qv/mobile-ui/safeArea/SafeArea'
import { QVToast } from '@qv/mobile-ui/toast/QVToast'
import { colors } from '@qv/mobile-ui/tokens/colors'
import { StyleSheet } from 'react-native'
import { ArrowButton, Direction } from '../widgets/ArrowButton'
import type { QuestionsProps } from './pageProps'
import { pages } from './pages'

type Props = QuestionsProps & {
  /** That of the whole consultation */
  title: string
}

/** A section of questions, on a modal that an arrow closes */
export const SectionPage = ({ title, ...props }: Props) => (
  <SafeArea edges={['top']} style={styles.page}>
    <PeltoHeader title={title} left={<ArrowButton direction={Direction.DOWN} />} />
    <pages.questions {...props} />
    <QVToast />
  </SafeArea>
)

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } })
