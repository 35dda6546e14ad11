/*
 * Turns the list of templates into the props by which ErrorView replaces its own texts and
 * pictures. The list may come in three forms; contentFor has it sorted into translated templates
 * or raw entries, picks the one that fits the kind, and converts it. Where nothing fits the result
 * is empty and the view keeps its own content, except that a missing product gets its own words.
 */
import { ERRORTYPES, errorTrans } from '../record/errorKinds'
import { ErrorTexts } from '../record/errorTexts'
import type { ErrorViewProps } from './ErrorView'

/**
 * Any level may be null or absent, which is why addressIn steps through with optional chaining and
 * ends in null.
 */
type Connection = { edges?: ({ node?: { url?: string | null } | null } | null)[] | null } | null

type Texts = {
  title?: string | null
  /** The heading that is shown */
  header?: string | null
  description?: string | null
  message?: string | null
  /** What the button says */
  cta?: string | null
}

/** An entry as the CMS sends it; its type is one of the CMS's own. */
export type dralmErrorTemplate = Texts & {
  type?: string | null
  imageConnection?: Connection
  logoConnection?: Connection
  image_darkConnection?: Connection
  logo_darkConnection?: Connection
}

/** The same with the addresses of its pictures */
export type cleanedErrorTemplate = Texts & {
  type?: string | null
  image?: string | null
  logo?: string | null
  image_dark?: string | null
  logo_dark?: string | null
}

type PictureName = 'errorImageSource' | 'iconImageSource' | 'iconTitleImageSource'

/** What a view is to show, given directly */
export type rawErrorTemplate = { errorType?: string } & Omit<ErrorViewProps, PictureName> & {
    [Name in PictureName]?: string
  }

export type ErrorTemplate = dralmErrorTemplate | cleanedErrorTemplate | rawErrorTemplate

/**
 * Only the first edge counts; further pictures are ignored.
 */
const addressIn = (connection: Connection | undefined) => connection?.edges?.[0]?.node?.url ?? null

export const setUpErrorTemplates = (list: dralmErrorTemplate[]): cleanedErrorTemplate[] =>
  list.map(({ title, header, description, message, cta, type, ...pictures }) => ({
    title,
    header,
    description,
    message,
    cta,
    type: errorTrans(type),
    image: addressIn(pictures.imageConnection),
    logo: addressIn(pictures.logoConnection),
    image_dark: addressIn(pictures.image_darkConnection),
    logo_dark: addressIn(pictures.logo_darkConnection),
  }))

/** The first entry tells the form of them all. */
function readTemplates(list: ErrorTemplate[]) {
  // The connection is looked for before the type, because an entry straight from the CMS has a
  // type as well.
  const [first] = list
  if (first && 'imageConnection' in first && first.imageConnection)
    return { templates: setUpErrorTemplates(list as dralmErrorTemplate[]), raw: [] }
  // An empty list ends here too, with nothing in either result.
  if (!first || !('type' in first) || !first.type)
    return { templates: [], raw: list as rawErrorTemplate[] }
  // Entries prepared by setUpErrorTemplates are translated a second time here, so errorTrans has
  // to leave a translated kind unchanged.
  const templates = (list as cleanedErrorTemplate[]).map(entry => ({
    ...entry,
    type: errorTrans(entry.type),
  }))
  return { templates, raw: [] }
}

function fromTemplate(
  { header, description, message, cta, ...pictures }: cleanedErrorTemplate,
  kind: ERRORTYPES,
  isLight: boolean,
): ErrorViewProps {
  // There is no falling back to the other theme: a template with only a light picture shows none
  // in the dark, not even the view's own.
  const image = (isLight ? pictures.image : pictures.image_dark) || undefined
  const logo = (isLight ? pictures.logo : pictures.logo_dark) || undefined
  const { ERROR404, ERROR403, ERROR500, NODATA, NOINTERNET } = ERRORTYPES
  // For the other kinds the template's logo decides whether the icon shows, which can also bring
  // out one that the look hides.
  const hasLogo = ![ERROR404, ERROR403, ERROR500].some(it => it === kind)
  return {
    errorImageSource: { uri: image },
    showErrorImage: !!image,
    // Editors write a line break as these two characters.
    errorTitle: header?.replace('\\n', '\n'),
    errorDescription: [description, message].filter(Boolean).join(' '),
    ...(hasLogo && { iconImageSource: { uri: logo }, showIconImage: !!logo }),
    ...((kind === NODATA || kind === NOINTERNET) && { showIconTitleImage: false }),
    ...(kind !== NODATA && { buttonTitle: cta ?? undefined }),
  }
}

/**
 * A missing address becomes a source without uri, for which the view draws its own picture.
 */
const fromRaw = ({ errorType, ...entry }: rawErrorTemplate): ErrorViewProps => ({
  ...entry,
  errorImageSource: { uri: entry.errorImageSource },
  iconImageSource: { uri: entry.iconImageSource },
  iconTitleImageSource: { uri: entry.iconTitleImageSource },
})

/** What the view of a failure shows in place of its own texts and pictures */
export function contentFor(
  kind: ERRORTYPES,
  list: ErrorTemplate[],
  isLight: boolean,
): ErrorViewProps {
  const { templates, raw } = readTemplates(list)
  // Works one way only: ERROR403 accepts an entry for ERROR404, but not the reverse.
  const fits = (type: unknown) =>
    type === kind || (kind === ERRORTYPES.ERROR403 && type === ERRORTYPES.ERROR404)
  const template = templates.find(({ type }) => fits(type))
  // The exact kind is sought through the whole list first, so its entry wins even when one for
  // ERROR404 stands before it.
  const entry =
    raw.find(({ errorType }) => errorType === kind) ?? raw.find(({ errorType }) => fits(errorType))
  const content = template ? fromTemplate(template, kind, isLight) : entry ? fromRaw(entry) : {}
  // Joining no description and no message gives an empty string, so the fallback below has to use
  // || rather than ??.
  if (kind !== ERRORTYPES.PRODUCTNODATA) return content
  return {
    ...content,
    errorTitle: content.errorTitle || ErrorTexts.noProductDataTitle,
    errorDescription: content.errorDescription || ErrorTexts.noProductDataDescription,
  }
}
