/*
 * Loads the texts and pictures about scores and picks the page that fits the type in the route's
 * parameters. Both pages draw on the same query, so switching the type needs no other content.
 */
import { ContentPage } from '@qv/mobile-ui/page/ContentPage'
import type { NativeStackScreenProps } from '@react-navigation/native-stack'
import { useDeviceContent } from '../../page/useDeviceContent'
import { type KexiScoreInfoParams, KexiScoreInfoType } from '../KexiScoreInfoType'
import { BodyScoreInfo } from './BodyScoreInfo'
import { FacialScoreInfo } from './FacialScoreInfo'
import { FETCH_ALL_KEXI_SCORE_INFO } from './kexiScoreInfoPage'

/** What a score is made of. */
export function KexiScoreInfoScreen({
  route,
}: NativeStackScreenProps<{ KEXI_SCORE_INFO: KexiScoreInfoParams }, 'KEXI_SCORE_INFO'>) {
  const { device, kexiScoreInfoType } = route.params
  const content = useDeviceContent(FETCH_ALL_KEXI_SCORE_INFO, 'KexiScoreInfoScreen')
  // The fallback title waits for the page, so it does not show up first and then give way to the
  // real one.
  return (
    <ContentPage
      label="kexi-score-info"
      title={content.page && (content.page.title || 'Kexi score')}
      content={content}
      busyLabel="kexi-score-info-busy"
      errorLabel="kexi-score-info-error"
    >
      {(page, { entries }) => {
        // Without an assets entry the pages get an empty object and go without those pictures.
        const content = { texts: page, pictures: entries.assets ?? {} }
        if (kexiScoreInfoType === KexiScoreInfoType.corvessa)
          return <BodyScoreInfo device={device} {...content} />
        // Whatever is neither corvessa nor regular is shown as accent.
        const isRegular = kexiScoreInfoType === KexiScoreInfoType.regular
        return <FacialScoreInfo head={isRegular ? 'regular' : 'accent'} {...content} />
      }}
    </ContentPage>
  )
}
