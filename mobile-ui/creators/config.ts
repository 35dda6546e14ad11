/*
 * Builds the creator programme's link and options from `settings.creatorProgramme` once, when the
 * module loads.
 */
import { settings } from '@qv/services/settings'

const { site, helpEmail, supportUrl } = settings.creatorProgramme

/** What the creator programme offers. */
export const config = {
  teamCodeUrl: `${site}/join?teamCode`,
  products: { shareable: true },
  tabs: { dashboard: { cashOut: true, earnings: true, helpEmail, supportUrl } },
} as const
