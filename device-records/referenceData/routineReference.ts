import { type ApolloClient, gql } from '@apollo/client'
import { contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { loadContent } from '@qv/services/content/loadContent'
import type { Picture } from '@qv/services/content/picture'
import type { Entries } from '@qv/services/content/readEntries'
import { CorvessaAreaType } from '../routines/CorvessaAreaType'
import { CorvessaRoutineType } from '../routines/CorvessaRoutineType'
import { CorvessaAreaCategoryType, CorvessaRoutineSourceType } from '../routines/Routine'
import type { CorvessaRoutineProductSet } from '../routines/referenceRecords'
import { useOrvantaCorvessaRoutineStore } from '../routines/routineStores'
import { isOneOf, theEntry, urlOf } from './readReference'

type Products = { routine_type: number; products: { sku: string; show_cart: boolean }[] }

type Collections = {
  all_corvessa_area_category: {
    area_category: { type: number; name: string; iconConnection: Picture }[]
  }
  all_corvessa_area: {
    areas: {
      type: number
      category: number
      routine_type: number
      name: string
      force_product_meter: boolean
      iconConnection: Picture
      pre_run_imageConnection: Picture
      run_imageConnection: Picture
      complete_imageConnection: Picture
    }[]
  }
  all_corvessa_routine_source: { sources: { type: number; name: string }[] }
  all_corvessa_sound: {
    sounds: { sound_id: string; name: string; sound_fileConnection: Picture }[]
  }
  all_corvessa_routine_images: { imagesConnection: Picture }
  all_corvessa_routine_product_set: { product_sets: Products[] }
}

const query = contentQuery<Collections>(
  gql`
    query fetchAllCorvessaContentStackData($locale: String) {
      all_corvessa_area_category(locale: $locale, fallback_locale: true) {
        items {
          area_category {
            name
            type
            iconConnection { edges { node { url } } }
          }
        }
      }
      all_corvessa_area(locale: $locale, fallback_locale: true) {
        items {
          areas {
            name
            type
            category
            routine_type
            force_product_meter
            iconConnection { edges { node { url } } }
            pre_run_imageConnection { edges { node { url } } }
            run_imageConnection { edges { node { url } } }
            complete_imageConnection { edges { node { url } } }
          }
        }
      }
      all_corvessa_routine_source(locale: $locale, fallback_locale: true) {
        items {
          sources {
            type
            name
          }
        }
      }
      all_corvessa_sound(locale: $locale, fallback_locale: true) {
        items {
          sounds {
            sound_id
            name
            sound_fileConnection { edges { node { url } } }
          }
        }
      }
      all_corvessa_routine_images(locale: $locale, fallback_locale: true) {
        items {
          imagesConnection { edges { node { url } } }
        }
      }
      all_corvessa_routine_product_set(locale: $locale, fallback_locale: true) {
        items {
          product_sets {
            routine_type
            products {
              sku
              show_cart
            }
          }
        }
      }
    }
  `,
  { policy: 'network', missing: 'is empty' },
)

type Considerations = {
  all_corvessa_routine_consideration_set: { consideration_sets: Products[] }
}

const considerationsQuery = contentQuery<Considerations>(
  gql`
    query fetchAllCorvessaContentStackData2($locale: String) {
      all_corvessa_routine_consideration_set(locale: $locale, fallback_locale: true) {
        items {
          consideration_sets {
            routine_type
            products {
              sku
            }
          }
        }
      }
    }
  `,
  { policy: 'network', missing: 'is empty' },
)

const toProductSets = (sets: Entry<Products>[], showCart?: true): CorvessaRoutineProductSet[] =>
  sets.flatMap(({ routine_type: routineType, products = [] }) => {
    if (!isOneOf(CorvessaRoutineType, routineType)) return []
    const known = products.flatMap(({ sku, show_cart = false }) =>
      sku ? [{ sku, showCart: showCart ?? show_cart }] : [],
    )
    return [{ routineType, products: known }]
  })

/** What the editors say about routines for the body. */
export async function loadRoutineReference(client: ApolloClient) {
  const { all } = await loadContent(query, {}, client)
  return () => keep(all)
}

/** Products that may suit a person who likes a kind of routine. */
export async function loadConsiderations(client: ApolloClient) {
  const { all } = await loadContent(considerationsQuery, {}, client)
  return () => {
    const { consideration_sets = [] } = theEntry(all, 'all_corvessa_routine_consideration_set')
    useOrvantaCorvessaRoutineStore
      .getState()
      .setOrvantaRoutineConsiderationSets(toProductSets(consideration_sets, true))
  }
}

/** A collection that is missing ends it; what comes before is kept. */
function keep(all: Entries<Collections>) {
  const store = useOrvantaCorvessaRoutineStore.getState()

  const { area_category = [] } = theEntry(all, 'all_corvessa_area_category')
  store.setOrvantaAreaCategories(
    area_category.flatMap(({ type, name = '', iconConnection }) =>
      isOneOf(CorvessaAreaCategoryType, type)
        ? [{ type, name, iconUrl: urlOf(iconConnection) }]
        : [],
    ),
  )

  const { areas = [] } = theEntry(all, 'all_corvessa_area')
  store.setOrvantaAreas(
    areas.flatMap(area => {
      const { type, category: categoryType, routine_type: routineType, name = '' } = area
      if (!isOneOf(CorvessaAreaType, type)) return []
      if (!isOneOf(CorvessaAreaCategoryType, categoryType)) return []
      if (!isOneOf(CorvessaRoutineType, routineType)) return []
      return [
        {
          type,
          categoryType,
          routineType,
          name,
          imageUrl: urlOf(area.iconConnection),
          instructionsImageUrl: urlOf(area.pre_run_imageConnection),
          runImageUrl: urlOf(area.run_imageConnection),
          completeImageUrl: urlOf(area.complete_imageConnection),
          forceProductMeter: area.force_product_meter ?? false,
        },
      ]
    }),
  )

  const { sources = [] } = theEntry(all, 'all_corvessa_routine_source')
  store.setOrvantaSources(
    sources.flatMap(({ type, name = '' }) =>
      isOneOf(CorvessaRoutineSourceType, type) ? [{ type, name }] : [],
    ),
  )

  const { sounds = [] } = theEntry(all, 'all_corvessa_sound')
  store.setOrvantaSounds(
    sounds.flatMap(({ sound_id: id, name = '', sound_fileConnection }) =>
      id ? [{ id, name, audioUrl: urlOf(sound_fileConnection) }] : [],
    ),
  )

  const { imagesConnection } = theEntry(all, 'all_corvessa_routine_images')
  store.setOrvantaRoutineImageUrls((imagesConnection?.edges ?? []).map(({ node }) => node?.url))

  const { product_sets = [] } = theEntry(all, 'all_corvessa_routine_product_set')
  store.setOrvantaRoutineProductSets(toProductSets(product_sets))
}
