/*
 * Describes the home page's content query once and derives the types of its answer from it, so
 * that a field added or removed there changes the types as well. The sections are handed the whole
 * answer, get the home entry through homeEntry and read their own group from that.
 */
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { flag, from, on, picture, text } from '@qv/services/content/fields'

/**
 * Indexing with [number] takes the type of a single promotion out of the list. The constant is
 * used only as a type here, so it may be declared further down.
 */
export type PromotionEntry = Entry<
  CollectionsOf<
    typeof FETCH_HOME_V2_DATA
  >['result']['active_promotionsConnection']['edges'][number]['node']
>

export type BannerEntry = Entry<
  CollectionsOf<typeof FETCH_HOME_V2_DATA>['result']['banner'][number]
>

/**
 * The component that draws such a card has the same name, which is why ProfileCard.tsx imports
 * this type as Card.
 */
export type ProfileCard = Entry<
  CollectionsOf<typeof FETCH_HOME_V2_DATA>['result']['profile']['cards'][number]
>

export type ToolEntry = Entry<
  CollectionsOf<typeof FETCH_HOME_V2_DATA>['result']['tools']['cards'][number]
>

export type HomeEntry = Entry<CollectionsOf<typeof FETCH_HOME_V2_DATA>['result']>

/** The answer of the home query, from which each section takes its part. */
export type HomeAnswer = { result: { items: HomeEntry[] } }

/**
 * Only the first item counts. No answer and an empty list both give undefined, so callers go on
 * with `?.`; an answer that is there must hold `result` and `items`.
 */
export const homeEntry = (answer: HomeAnswer | undefined): HomeEntry | undefined =>
  answer?.result.items[0]

/**
 * Despite its name the query also asks for the banner, profile, feedback and tools. The keys are
 * the names that the sections read, and `from` gives the content's own name where the two differ:
 * `identifier` is read from `key`. An array with one element describes a list whose entries all
 * have that shape.
 */
export const FETCH_HOME_V2_DATA = contentQuery('fetchAllPromotions', {
  result: from('all_home_page_v2', {
    active_promotionsConnection: {
      edges: [
        {
          node: on('PeltoPromotion', {
            identifier: from('key', text),
            name: text,
            description: text,
            buttonText: from('button_label', text),
            forceExternalLinkNav: from('force_external_link_nav', flag),
            /** A route, or an address on the web */
            navReference: from('nav_reference', text),
            background_imageConnection: picture,
            showOverlay: from('include_overlay', flag),
            theme: text,
            alignment: text,
          }),
        },
      ],
    },
    banner: [
      {
        show_overlay: flag,
        align_left: flag,
        force_authentication: flag,
        button_nav_reference: text,
        button_text: text,
        card_title: text,
        name: text,
        slug: text,
        theme: text,
        background_imageConnection: picture,
      },
    ],
    pair_device_label: text,
    glisane_imageConnection: picture,
    corvessa_imageConnection: picture,
    profile: {
      main_title: text,
      /** Holds "{profileName}" */
      welcome_back: text,
      welcome_message: text,
      cards: [
        {
          navigation_reference: text,
          force_authentication: flag,
          slug: text,
          start_text: text,
          continue_text: text,
          complete_text: text,
          imageConnection: picture,
        },
      ],
    },
    feedback: {
      title: text,
      message: text,
      buttonText: from('button_text', text),
      buttonNavReference: from('button_nav_reference', text),
    },
    tools: {
      title: text,
      cards: [
        {
          title: text,
          description: text,
          force_authentication: flag,
          force_external_link_nav: flag,
          navigation_reference: text,
          nav_parameters: [
            {
              param_name: text,
              param_value: text,
            },
          ],
          imageConnection: picture,
        },
      ],
    },
  }),
})
