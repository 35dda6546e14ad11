/*
 * Reads the reference lists for facial treatments from the CMS and puts them into the treatment
 * store. The load fetches all five collections with one query and returns a function that stores
 * them, which leaves the caller a moment to drop an outdated answer. Storing unpacks the wrapped
 * records, leaves out those without a known number or a head id, and fills in defaults. The lists
 * are replaced one by one, so a missing collection leaves the earlier ones new and the later ones
 * as they were.
 */
import type { ApolloClient } from '@apollo/client'
import { type CollectionsOf, contentQuery } from '@qv/services/content/contentQuery'
import { flag, number, on, picture, text } from '@qv/services/content/fields'
import { loadContent } from '@qv/services/content/loadContent'
import type { Entries } from '@qv/services/content/readEntries'
import {
  TreatmentHeadType,
  TreatmentSourceType,
  TreatmentZoneAreaType,
  TreatmentZoneSubAreaType,
} from '../treatments/GlisaneTreatment'
import { useOrvantaTreatmentStore } from '../treatments/treatmentStores'
import { isOneOf, theEntry, urlOf } from './readReference'

/**
 * Derived from the query, so the compiler notices when the storing code reads a field that is no
 * longer asked for.
 */
type Collections = CollectionsOf<typeof query>

/**
 * Each list item wraps its fields in one more object, such as treatment_zone_area, which the
 * storing code has to unpack. The type names given to on must match the __typename of the items in
 * the answer.
 */
const query = contentQuery(
  'fetchAllGlisaneContentStackData',
  {
    all_glisane_treatment_sources: {
      treatment_sources: [
        on('GlisaneTreatmentSourcesTreatmentSourcesTreatmentSource', {
          Treatment_Source: {
            type: number,
            name: text,
          },
        }),
      ],
    },
    all_glisane_treatment_zones: {
      treatment_zone_areas: [
        on('GlisaneTreatmentZonesTreatmentZoneAreasTreatmentZoneArea', {
          treatment_zone_area: {
            type: number,
            name: text,
            is_face_zone: flag,
            head_types: [number],
            sub_areas: [number],
            default_duration: number,
            min_duration: number,
            max_duration: number,
            image_urlConnection: picture,
            run_image_urlConnection: picture,
            run_v2_image_urlConnection: picture,
          },
        }),
      ],
    },
    all_glisane_heads: {
      treatment_head_sets: [
        on('GlisaneHeadsTreatmentHeadSetsTreatmentHeadSet', {
          treatment_head_set: {
            head_id: text,
            types: [number],
            name: text,
            description: text,
            image_urlConnection: picture,
          },
        }),
      ],
    },
    all_glisane_treatment_zone_sub_area: {
      sub_areas: [
        on('GlisaneTreatmentZoneSubAreaSubAreasSubArea', {
          sub_area: {
            type: number,
            name: text,
            image_urlConnection: picture,
            kexi_score_image_urlConnection: picture,
          },
        }),
      ],
    },
    all_glisane_treatment_urls: {
      images: [
        on('GlisaneTreatmentUrlsImagesImage', {
          image: {
            image_urlConnection: picture,
          },
        }),
      ],
    },
  },
  { policy: 'network', missing: 'is empty' },
)

/** What the editors say about facial treatments. */
export async function loadTreatmentReference(client: ApolloClient) {
  // A failed fetch rejects here, while the store still has its former lists.
  const { all } = await loadContent(query, {}, client)
  // The caller decides whether to run this, for example not after the language has changed during
  // the fetch.
  return () => keep(all)
}

/** A missing collection throws; what was stored before it stays. */
function keep(all: Entries<Collections>) {
  // The lists do not depend on each other, but the order decides what is already replaced when a
  // lookup throws. Without zone areas, sources and head sets are new, while zones, sub-areas and
  // pictures stay as they were.
  const store = useOrvantaTreatmentStore.getState()

  const { treatment_sources = [] } = theEntry(all, 'all_glisane_treatment_sources')
  // The default of an empty object lets an item without its inner record pass the destructuring.
  // Its type is then undefined, so the item is dropped instead of ending the load.
  store.setOrvantaTreatmentSources(
    treatment_sources.flatMap(({ Treatment_Source: { type, name = '' } = {} }) =>
      isOneOf(TreatmentSourceType, type) ? [{ type, name }] : [],
    ),
  )

  const { treatment_head_sets = [] } = theEntry(all, 'all_glisane_heads')
  store.setOrvantaTreatmentHeadSets(
    treatment_head_sets.flatMap(({ treatment_head_set: head = {} }) => {
      // Head sets are identified by text, so only a missing or empty id drops one.
      const { head_id: id, types = [], name = '', description = '' } = head
      if (!id) return []
      // Unknown head types are removed singly. A set with one known and one unknown type stays
      // with the known one, and a set with none left stays with an empty list.
      const known = types.filter(it => isOneOf(TreatmentHeadType, it))
      const imageUrl = urlOf(head.image_urlConnection)
      return [{ id, types: known, name, description, imageUrl }]
    }),
  )

  const { treatment_zone_areas = [] } = theEntry(all, 'all_glisane_treatment_zones')
  store.setOrvantaTreatmentZoneAreas(
    treatment_zone_areas.flatMap(({ treatment_zone_area: area = {} }) => {
      // The 30 applies when the editors give no default duration, and the two limits below build
      // on it. A default of 45 with a minimum of 20 and no maximum gives 45, 20 and 45; with all
      // three absent, each is 30.
      const { type, name = '', head_types = [], sub_areas = [], default_duration = 30 } = area
      // Only the zone's own number decides whether it stays. Unknown head types and sub-areas are
      // filtered out of its lists without dropping the zone.
      if (!isOneOf(TreatmentZoneAreaType, type)) return []
      return [
        {
          type,
          name,
          isFaceZone: area.is_face_zone ?? false,
          imageUrl: urlOf(area.image_urlConnection),
          runImageUrl: urlOf(area.run_image_urlConnection),
          runV2ImageUrl: urlOf(area.run_v2_image_urlConnection),
          headTypes: head_types.filter(it => isOneOf(TreatmentHeadType, it)),
          subAreaTypes: sub_areas.filter(it => isOneOf(TreatmentZoneSubAreaType, it)),
          defaultDuration: default_duration,
          // Without limits the zone has its one duration.
          minDuration: area.min_duration ?? default_duration,
          maxDuration: area.max_duration ?? default_duration,
        },
      ]
    }),
  )

  const { sub_areas = [] } = theEntry(all, 'all_glisane_treatment_zone_sub_area')
  store.setOrvantaTreatmentZoneSubAreas(
    sub_areas.flatMap(({ sub_area: area = {} }) => {
      // An absent inner record has no type and is dropped by the check below. A missing name
      // becomes an empty text, while missing pictures stay undefined.
      const { type, name = '' } = area
      if (!isOneOf(TreatmentZoneSubAreaType, type)) return []
      const imageUrl = urlOf(area.image_urlConnection)
      return [
        { type, name, imageUrl, kexiScoreImageUrl: urlOf(area.kexi_score_image_urlConnection) },
      ]
    }),
  )

  const { images = [] } = theEntry(all, 'all_glisane_treatment_urls')
  // Items without a picture are kept as undefined, so each address keeps the position that it has
  // in the editors' list.
  store.setOrvantaTreatmentImageUrls(images.map(({ image }) => urlOf(image?.image_urlConnection)))
}
