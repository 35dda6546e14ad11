import type { ComponentProps } from 'react'
import { QVButton } from '../button/QVButton'
import { useBackKeyCloses } from '../overlay/dialog'

type Look = ComponentProps<typeof QVButton>

/** What is not given is as the kit has it. */
export type PanelButton = Pick<
  Look,
  'variant' | 'btnStyles' | 'btnTextStyles' | 'adjustsFontSizeToFit' | 'disableAutoCapitalize'
> & {
  text?: string
  onButtonPress: () => void
  /** Android's back key and Escape press it, too. */
  isCancel?: boolean
}

/** The buttons of an alert or a busy panel, one below the other. */
export function PanelButtons({ buttons }: { buttons: PanelButton[] }) {
  useBackKeyCloses(buttons.find(it => it.isCancel)?.onButtonPress)
  return buttons.map(({ text, onButtonPress, isCancel, btnStyles, ...look }, place) => (
    <QVButton
      // biome-ignore lint/suspicious/noArrayIndexKey: two buttons may say the same
      key={place}
      block
      btnText={text}
      onPress={() => onButtonPress()}
      btnStyles={[{ marginTop: 15 }, btnStyles]}
      {...look}
    />
  ))
}
