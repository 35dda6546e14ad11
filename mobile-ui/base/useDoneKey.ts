import { useSharedText } from '@qv/services/cms/useSharedText'

/** For a text box: iPhones' number pads have no key that ends the typing, so they get one. */
export const useDoneKey = () => ({ inputAccessoryViewButtonLabel: useSharedText('done', 'Done') })
