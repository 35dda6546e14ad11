/*
 * Describes the texts of the update prompt as a single query and derives their type from it, so
 * both change together.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { from, text } from '@qv/services/content/fields'

/** The texts of the update prompt. */
export type UpdateContent = Entry<CollectionsOf<typeof FETCH_ALL_PELTO_UPDATE>['result']>

/**
 * Shared by the splash's preload and by UpdatePrompt, so both ask for the same content.
 */
export const FETCH_ALL_PELTO_UPDATE = contentQuery('fetchAllPeltoUpdateVersion', {
  result: from('all_pelto_update_version', {
    title: text,
    new_version_available: text,
    subtitle: text,
    your_version: text,
    new_version: text,
    android_version: text,
    ios_version: text,
    description: text,
    later_button: text,
    update_now_button: text,
  }),
})
