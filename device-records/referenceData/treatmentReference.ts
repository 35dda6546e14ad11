import { type ApolloClient, gql } from '@apollo/client'
import { contentQuery } from '@qv/services/content/contentQuery'
import { loadContent } from '@qv/services/content/loadContent'
import type { Picture } from '@qv/services/content/picture'
import type { Entries } from '@qv/services/content/readEntries'
import {
  TreatmentHeadType,
  TreatmentSourceType,
  TreatmentZoneAreaType,
  TreatmentZoneSubAreaType,
} from '../treatments/GlisaneTreatment'
import { useOrvantaTreatmentStore } from '../treatments/treatmentStores'
import { isOneOf, theEntry, urlOf } from './readReference'

type Collections = {
  all_glisane_treatment_sources: {
    treatment_sources: { Treatment_Source: { type: number; name: string } }[]
  }
  all_glisane_heads: {
    treatment_head_sets: {
      treatment_head_set: {
        head_id: string
        types: number[]
        name: string
        description: string
        image_urlConnection: Picture
      }
    }[]
  }
  all_glisane_treatment_zones: {
    treatment_zone_areas: {
      treatment_zone_area: {
        type: number
        name: string
        is_face_zone: boolean
        head_types: number[]
        sub_areas: number[]
        default_duration: number
        min_duration: number
        max_duration: number
        image_urlConnection: Picture
        run_image_urlConnection: Picture
        run_v2_image_urlConnection: Picture
      }
    }[]
  }
  all_glisane_treatment_zone_sub_area: {
    sub_areas: {
      sub_area: {
        type: number
        name: string
        image_urlConnection: Picture
        kexi_score_image_urlConnection: Picture
      }
    }[]
  }
  all_glisane_treatment_urls: { images: { image: { image_urlConnection: Picture } }[] }
}

const query = contentQuery<Collections>(
  gql`
    query fetchAllGlisaneContentStackData($locale: String) {
      all_glisane_treatment_sources(locale: $locale, fallback_locale: true) {
        items {
          treatment_sources {
            __typename
            ... on GlisaneTreatmentSourcesTreatmentSourcesTreatmentSource {
              Treatment_Source {
                type
                name
              }
            }
          }
        }
      }
      all_glisane_treatment_zones(locale: $locale, fallback_locale: true) {
        items {
          treatment_zone_areas {
            __typename
            ... on GlisaneTreatmentZonesTreatmentZoneAreasTreatmentZoneArea {
              treatment_zone_area {
                type
                name
                is_face_zone
                head_types
                sub_areas
                default_duration
                min_duration
                max_duration
                image_urlConnection { edges { node { url } } }
                run_image_urlConnection { edges { node { url } } }
                run_v2_image_urlConnection { edges { node { url } } }
              }
            }
          }
        }
      }
      all_glisane_heads(locale: $locale, fallback_locale: true) {
        items {
          treatment_head_sets {
            __typename
            ... on GlisaneHeadsTreatmentHeadSetsTreatmentHeadSet {
              treatment_head_set {
                head_id
                types
                name
                description
                image_urlConnection { edges { node { url } } }
              }
            }
          }
        }
      }
      all_glisane_treatment_zone_sub_area(locale: $locale, fallback_locale: true) {
        items {
          sub_areas {
            __typename
            ... on GlisaneTreatmentZoneSubAreaSubAreasSubArea {
              sub_area {
                type
                name
                image_urlConnection { edges { node { url } } }
                kexi_score_image_urlConnection { edges { node { url } } }
              }
            }
          }
        }
      }
      all_glisane_treatment_urls(locale: $locale, fallback_locale: true) {
        items {
          images {
            __typename
            ... on GlisaneTreatmentUrlsImagesImage {
              image {
                image_urlConnection { edges { node { url } } }
              }
            }
          }
        }
      }
    }
  `,
  { policy: 'network', missing: 'is empty' },
)

/** What the editors say about facial treatments. */
export async function loadTreatmentReference(client: ApolloClient) {
  const { all } = await loadContent(query, {}, client)
  return () => keep(all)
}

/** A collection that is missing ends it; what comes before is kept. */
function keep(all: Entries<Collections>) {
  const store = useOrvantaTreatmentStore.getState()

  const { treatment_sources = [] } = theEntry(all, 'all_glisane_treatment_sources')
  store.setOrvantaTreatmentSources(
    treatment_sources.flatMap(({ Treatment_Source: { type, name = '' } = {} }) =>
      isOneOf(TreatmentSourceType, type) ? [{ type, name }] : [],
    ),
  )

  const { treatment_head_sets = [] } = theEntry(all, 'all_glisane_heads')
  store.setOrvantaTreatmentHeadSets(
    treatment_head_sets.flatMap(({ treatment_head_set: head = {} }) => {
      const { head_id: id, types = [], name = '', description = '' } = head
      if (!id) return []
      const known = types.filter(it => isOneOf(TreatmentHeadType, it))
      const imageUrl = urlOf(head.image_urlConnection)
      return [{ id, types: known, name, description, imageUrl }]
    }),
  )

  const { treatment_zone_areas = [] } = theEntry(all, 'all_glisane_treatment_zones')
  store.setOrvantaTreatmentZoneAreas(
    treatment_zone_areas.flatMap(({ treatment_zone_area: area = {} }) => {
      const { type, name = '', head_types = [], sub_areas = [], default_duration = 30 } = area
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
      const { type, name = '' } = area
      if (!isOneOf(TreatmentZoneSubAreaType, type)) return []
      const imageUrl = urlOf(area.image_urlConnection)
      return [
        { type, name, imageUrl, kexiScoreImageUrl: urlOf(area.kexi_score_image_urlConnection) },
      ]
    }),
  )

  const { images = [] } = theEntry(all, 'all_glisane_treatment_urls')
  store.setOrvantaTreatmentImageUrls(images.map(({ image }) => urlOf(image?.image_urlConnection)))
}
