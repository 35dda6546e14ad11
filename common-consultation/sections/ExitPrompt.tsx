import { type Picture, pictureSource } from '@qv/services/content/picture'
import type { Fields } from '../answers/ConsultationQuestion'
import { PromptModal } from '../welcome/PromptModal'

export type ExitTexts = Fields<{
  exit_popup_iconConnection: Picture
  exit_popup_title: string
  exit_section_popup_title: string
  /** With "{Section Name}" */
  exit_popup_subtitle: string
  continue_btn: string
  cancel_btn: string
}>

type Props = {
  texts: ExitTexts
  /** Of the page that is left */
  name: string | undefined
  /** The whole consultation is left, and not a section alone. */
  isEnd?: boolean
  /** Both take away the overlay that it stands on. */
  leave: () => void
  stay: () => void
}

/** Asks before somebody leaves a section or the consultation. */
export const ExitPrompt = ({ texts, name, isEnd = false, leave, stay }: Props) => (
  <PromptModal
    promptIcon={pictureSource(texts.exit_popup_iconConnection ?? undefined)?.uri}
    promptTitle={isEnd ? texts.exit_popup_title : texts.exit_section_popup_title}
    promptMessage={name && texts.exit_popup_subtitle?.replace('{Section Name}', () => name)}
    continueButton={texts.continue_btn}
    cancelButton={texts.cancel_btn}
    onContinue={leave}
    cancelModal={stay}
  />
)
