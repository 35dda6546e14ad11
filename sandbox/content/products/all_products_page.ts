/*
 * Texts of a products page in six languages: its title, a label for discovering products and one
 * for the products somebody already has.
 */
import { text } from '../../cms/fields.ts'

export const all_products_page = {
  title: text({
    en: 'Products',
    es: 'Productos',
    fr: 'Produits',
    de: 'Produkte',
    ja: '製品',
    'zh-chs': '产品',
  }),
  discover: text({
    en: 'Discover',
    es: 'Descubrir',
    fr: 'Découvrir',
    de: 'Entdecken',
    ja: '見つける',
    'zh-chs': '发现',
  }),
  my_products: text({
    en: 'My products',
    es: 'Mis productos',
    fr: 'Mes produits',
    de: 'Meine Produkte',
    ja: 'マイ製品',
    'zh-chs': '我的产品',
  }),
}
