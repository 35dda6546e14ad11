/** What a page is about, and how far it has come: from the CMS, or from a service. */
export type PageState<Page, Details = object> =
  | { status: 'loading'; page?: undefined; reloading?: undefined }
  | {
      status: 'failed'
      /** The CMS names its errors by a code. */
      errorCode?: string
      page?: undefined
      reloading: boolean
      refresh: () => void
    }
  | ({
      status: 'ready'
      page: Page
      /** It was asked for again; what was there stays. */
      reloading: boolean
      refresh: () => void
    } & Details)

/** Whether somebody waits for it, on a page that shows nothing yet or the former state. */
export const isAsking = ({ status, reloading }: Pick<PageState<unknown>, 'status' | 'reloading'>) =>
  status === 'loading' || Boolean(reloading)
