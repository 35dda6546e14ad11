import { Json } from '../../cms/fields.ts'

/** The newer form of the editors' settings. */
export const all_mobile_app_config = {
  title: 'Pelto Prod',
  config_lists: [
    { key: 'SELFIE_MARKETS', values: [{ value: 'US' }, { value: 'CA' }, { value: 'MX' }] },
  ],
  key_value_fields: new Json({
    value: [{ key: 'SUPPORT_EMAIL', value: 'care@orvanta.example' }],
  }),
  config_booleans: [{ key: 'SHOW_REVIEWS', enabled: true }],
}
