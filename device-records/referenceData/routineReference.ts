/*
 * Reads the reference lists for body routines from the CMS and puts them into the routine store,
 * in two separate loads. Each load fetches first and returns a function that does the storing, so
 * its caller can still drop the answer in between. On the way to the store, records without a
 * known number or a needed id are left out, and absent names and flags get defaults. Lists are
 * replaced one after another, so a missing collection stops the storing part of the way through.
 */
import type { ApolloClient } from '@apollo/client'
import { type CollectionsOf, contentQuery, type Entry } from '@qv/services/content/contentQuery'
import { flag, number, picture, text } from '@qv/services/content/fields'
import { loadContent } from '@qv/services/content/loadContent'
import type { Entries } from '@qv/services/content/readEntries'
import { CorvessaAreaType } from '../routines/CorvessaAreaType'
import { CorvessaRoutineType } from '../routines/CorvessaRoutineType'
import { CorvessaAreaCategoryType, CorvessaRoutineSourceType } from '../routines/Routine'
import type { CorvessaRoutineProductSet } from '../routines/referenceRecords'
import { useOrvantaCorvessaRoutineStore } from '../routines/routineStores'
import { isOneOf, theEntry, urlOf } from './readReference'

/**
 * The type of one product set, taken from the query. Sets of the considerations query fit it too,
 * although they carry no show_cart.
 */
type Products = CollectionsOf<
  typeof query
>['all_corvessa_routine_product_set']['product_sets'][number]

/**
 * Derived from the query, so a field that is added or renamed there changes what the storing code
 * below may read.
 */
type Collections = CollectionsOf<typeof query>

/**
 * The names here are the ones that the storing code looks up and destructures, so both have to
 * change together.
 */
const query = contentQuery(
  'fetchAllCorvessaContentStackData',
  {
    all_corvessa_area_category: {
      area_category: [
        {
          name: text,
          type: number,
          iconConnection: picture,
        },
      ],
    },
    all_corvessa_area: {
      areas: [
        {
          name: text,
          type: number,
          category: number,
          routine_type: number,
          force_product_meter: flag,
          iconConnection: picture,
          pre_run_imageConnection: picture,
          run_imageConnection: picture,
          complete_imageConnection: picture,
        },
      ],
    },
    all_corvessa_routine_source: {
      sources: [
        {
          type: number,
          name: text,
        },
      ],
    },
    all_corvessa_sound: {
      sounds: [
        {
          sound_id: text,
          name: text,
          sound_fileConnection: picture,
        },
      ],
    },
    all_corvessa_routine_images: {
      imagesConnection: picture,
    },
    all_corvessa_routine_product_set: {
      product_sets: [
        {
          routine_type: number,
          products: [
            {
              sku: text,
              show_cart: flag,
            },
          ],
        },
      ],
    },
  },
  { policy: 'network', missing: 'is empty' },
)

/**
 * A query of its own, so that its answer is fetched and stored after the other lists, and its
 * failure leaves those in place.
 */
const considerationsQuery = contentQuery(
  'fetchAllCorvessaContentStackData2',
  {
    all_corvessa_routine_consideration_set: {
      consideration_sets: [
        {
          routine_type: number,
          products: [
            {
              sku: text,
            },
          ],
        },
      ],
    },
  },
  { policy: 'network', missing: 'is empty' },
)

/**
 * A given showCart wins over the editors' flag. A product with show_cart false becomes true when
 * true is passed, and stays false when nothing is passed; an absent flag counts as false.
 */
const toProductSets = (sets: Entry<Products>[], showCart?: true): CorvessaRoutineProductSet[] =>
  sets.flatMap(({ routine_type: routineType, products = [] }) => {
    // An empty array makes flatMap drop the set. The check also narrows the type, so that the
    // number can be stored as a routine type.
    if (!isOneOf(CorvessaRoutineType, routineType)) return []
    // A product without a sku is dropped, as is one with an empty sku.
    const known = products.flatMap(({ sku, show_cart = false }) =>
      sku ? [{ sku, showCart: showCart ?? show_cart }] : [],
    )
    // The set stays even if no product is left in it, so readers have to expect an empty list.
    return [{ routineType, products: known }]
  })

/** What the editors say about routines for the body. */
export async function loadRoutineReference(client: ApolloClient) {
  // A failed fetch rejects here, before anything in the store is touched.
  const { all } = await loadContent(query, {}, client)
  // Nothing is stored until the caller runs this function. Storing right away would let an answer
  // in the former language overwrite the lists after a change of language.
  return () => keep(all)
}

/** Products that may suit a person who likes a kind of routine. */
export async function loadConsiderations(client: ApolloClient) {
  const { all } = await loadContent(considerationsQuery, {}, client)
  return () => {
    // The entry is looked up only when storing, so a missing collection throws from the returned
    // function and not from the load.
    const { consideration_sets = [] } = theEntry(all, 'all_corvessa_routine_consideration_set')
    useOrvantaCorvessaRoutineStore
      .getState()
      .setOrvantaRoutineConsiderationSets(toProductSets(consideration_sets, true))
  }
}

/** A missing collection throws; what was stored before it stays. */
function keep(all: Entries<Collections>) {
  // Each step below looks up its entry before it calls the setter. If the sounds are missing,
  // categories, areas and sources are already new, while sounds, pictures and product sets keep
  // their old values.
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
      // An area needs all three numbers to be known. One with a valid type but an unknown routine
      // type is left out entirely, since the stored record has no place for a missing number.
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
  // Sounds are identified by text, so the check is for a filled id and not for a known number. A
  // sound without a file stays, with audioUrl undefined.
  store.setOrvantaSounds(
    sounds.flatMap(({ sound_id: id, name = '', sound_fileConnection }) =>
      id ? [{ id, name, audioUrl: urlOf(sound_fileConnection) }] : [],
    ),
  )

  const { imagesConnection } = theEntry(all, 'all_corvessa_routine_images')
  // A picture without an address stays as undefined, so the list is as long as the editors' and
  // keeps its order. No pictures at all gives an empty list.
  store.setOrvantaRoutineImageUrls((imagesConnection?.edges ?? []).map(({ node }) => node?.url))

  const { product_sets = [] } = theEntry(all, 'all_corvessa_routine_product_set')
  // No second argument here, so the editors' own show_cart decides for each product.
  store.setOrvantaRoutineProductSets(toProductSets(product_sets))
}
