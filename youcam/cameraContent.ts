/** An item of `all_you_cam`. Its other texts are named after the engine's messages, as `too_dark`. */
export type CameraContent = CameraTexts & {
  features_toggle?: Partial<Record<string, boolean | string | null>> | null
}

type CameraTexts = {
  [name in
    | 'title'
    | 'instruction'
    | 'take_photo_in'
    | 'lighting'
    | 'straight'
    | 'position'
    | 'retake'
    | 'analyze'
    | 'analyzing'
    | 'wait'
    | 'scroll_text'
    | 'continue']?: string | null
}
