/*
 * Maps the texts of the photo page to the names that the info component takes, and passes both
 * handlers on through `answers`. Missing tips stay undefined and do not become an empty list.
 */
import { SkinConsultInfo } from '@qv/youcam'
import type { PhotoPage } from '../content/sectionPages'

type Props = { page: PhotoPage; onPress: () => void; onClose: () => void }

/** How to take a good photo */
export const PhotoTips = ({ page, ...answers }: Props) => (
  <SkinConsultInfo
    content={{
      title: page.assessment_title,
      description: page.assessment_description,
      tips: page.assessment_tips?.map(it => ({ icon: it.iconConnection, text: it.tips })),
      note: page.assessment_content,
      button: page.assessment_btn,
    }}
    labels={{
      part: 'skin-consult-info-assesment-',
      note: 'skin-consult-info-assesment-content',
      button: 'skin-consult-info-button',
    }}
    {...answers}
  />
)
