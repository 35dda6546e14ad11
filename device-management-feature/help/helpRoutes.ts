/** Whoever opens the help centre writes them into `useHelpRouteStore` before. */
export type HelpRouteParams = {
  title?: string
  /** The unique names of the categories, in the order in which they are shown */
  helpCategories?: string[]
  /** A note below the topics */
  footerText?: string
  /** Each category has its heading. */
  grouped?: boolean
}

export type HelpRoutes = { HELP: HelpRouteParams }
