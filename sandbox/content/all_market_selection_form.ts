/*
 * Holds the labels of a small form with a country field, a language field and a save button, in
 * six languages.
 */
import type { Content } from '../cms/content.ts'

/**
 * Only English has a title; the other entries repeat just its three label fields.
 */
export const all_market_selection_form: Content = [
  {
    en: {
      title: 'Market selection form',
      market_label: 'Country',
      language_label: 'Language',
      button_label: 'Save',
    },
    es: { market_label: 'País', language_label: 'Idioma', button_label: 'Guardar' },
    fr: { market_label: 'Pays', language_label: 'Langue', button_label: 'Enregistrer' },
    ja: { market_label: '国・地域', language_label: '言語', button_label: '保存' },
    'zh-chs': { market_label: '国家或地区', language_label: '语言', button_label: '保存' },
    de: {
      market_label: 'Land',
      language_label: 'Sprache',
      button_label: 'Einstellungen speichern',
    },
  },
]
