/*
 * Holds the wording of the product lists, the product cards, the search and the filters in one
 * object. Many entries are only parts of a sentence that is completed with a number or a search
 * term, so each translation must fit its place in the finished line. The pair show and more has to
 * be translated together: with 5 between them, German reads "Noch 5 anzeigen", where the verb
 * comes last, and Japanese "さらに5件を表示". Three texts are constants above the object, and cancel
 * comes from the shared words, so that it reads the same wherever that word is used.
 */
import { text } from '../../cms/fields.ts'
import { words } from '../shared/words.ts'

/**
 * The plural, used for products_label; the singular has its own entry, product_label. With 3 the
 * list says "3 products", with 1 "1 product". Japanese and Chinese have the same text in both
 * entries, because their nouns don't change with the number. Their texts begin with a counting
 * word, 点 or 件, that belongs directly behind the number, as in "3点の製品", and would read wrongly
 * without one. The labels for selected products follow the same pattern, so a change to the
 * counting word concerns those entries too.
 */
const count = text({
  en: 'products',
  es: 'productos',
  fr: 'produits',
  de: 'Produkte',
  ja: '点の製品',
  'zh-chs': '件产品',
})

/**
 * The short form for a card, where there is little room. The full sentence in
 * product_out_of_stock_label is a text of its own and doesn't follow a change made here, so the
 * two have to be kept in agreement by hand, for example "Agotado" and "Este producto está
 * agotado." in Spanish.
 */
const outOfStock = text({
  en: 'Out of stock',
  es: 'Agotado',
  fr: 'Épuisé',
  de: 'Ausverkauft',
  ja: '在庫切れ',
  'zh-chs': '缺货',
})

/**
 * Stands under two keys, search_product and search_for_products, so that both say the same in
 * every language. To give one of them another wording, give that key its own text; a change here
 * reaches both. Unlike did_you_mean or view_all_search_results, this is a complete phrase and
 * needs nothing behind it. Those others end so that the search term can follow, some with a colon,
 * as in "すべての検索結果：".
 */
const searchForProducts = text({
  en: 'Search for products',
  es: 'Buscar productos',
  fr: 'Chercher un produit',
  de: 'Produkte suchen',
  ja: '製品を検索',
  'zh-chs': '搜索产品',
})

/** What the product lists, their cards and the search say. */
export const all_mobile_product_feed = {
  load_more: text({
    en: 'Load more',
    es: 'Cargar más',
    fr: 'Afficher plus',
    de: 'Mehr laden',
    ja: 'もっと見る',
    'zh-chs': '加载更多',
  }),

  // The list. Its number stands before the word.
  products_label: count,
  product_label: text({
    en: 'product',
    es: 'producto',
    fr: 'produit',
    de: 'Produkt',
    ja: '点の製品',
    'zh-chs': '件产品',
  }),
  add_label: text({
    en: 'Add',
    es: 'Añadir',
    fr: 'Ajouter',
    de: 'Hinzufügen',
    ja: '追加',
    'zh-chs': '添加',
  }),
  product_selected_label: text({
    en: 'product selected',
    es: 'producto seleccionado',
    fr: 'produit sélectionné',
    de: 'Produkt ausgewählt',
    ja: '点を選択中',
    'zh-chs': '件产品已选',
  }),
  products_selected_label: text({
    en: 'products selected',
    es: 'productos seleccionados',
    fr: 'produits sélectionnés',
    de: 'Produkte ausgewählt',
    ja: '点を選択中',
    'zh-chs': '件产品已选',
  }),
  product_out_of_stock_label: text({
    en: 'This product is out of stock.',
    es: 'Este producto está agotado.',
    fr: 'Ce produit est épuisé.',
    de: 'Dieses Produkt ist ausverkauft.',
    ja: 'この製品は在庫切れです。',
    'zh-chs': '此产品目前缺货。',
  }),

  // The cards
  pv_label: text({ en: 'PV', es: 'PV', fr: 'PV', de: 'PV', ja: 'PV', 'zh-chs': 'PV' }),
  out_of_stock_label: outOfStock,
  backordered_label: text({
    en: 'Backordered',
    es: 'Bajo pedido',
    fr: 'En réappro',
    de: 'Nachbestellt',
    ja: '入荷待ち',
    'zh-chs': '待补货',
  }),
  sales_overwrite_label: text({
    en: 'Sale',
    es: 'Oferta',
    fr: 'Promo',
    de: 'Angebot',
    ja: 'セール',
    'zh-chs': '促销',
  }),
  bundle_label: text({
    en: 'Set',
    es: 'Set',
    fr: 'Coffret',
    de: 'Set',
    ja: 'セット',
    'zh-chs': '套装',
  }),
  add_to_cart_label: text({
    en: 'Add to cart',
    es: 'Añadir al carrito',
    fr: 'Ajouter au panier',
    de: 'In den Warenkorb',
    ja: 'カートに入れる',
    'zh-chs': '加入购物车',
  }),
  // On a narrow button
  select_option_label: text({
    en: 'Choose',
    es: 'Elegir',
    fr: 'Choisir',
    de: 'Auswählen',
    ja: '選ぶ',
    'zh-chs': '选择',
  }),
  select_your_option_label: text({
    en: 'Choose an option',
    es: 'Elige una opción',
    fr: 'Choisissez une option',
    de: 'Wählen Sie eine Variante',
    ja: '種類を選んでください',
    'zh-chs': '请选择规格',
  }),
  ok_label: text({ en: 'OK', es: 'Aceptar', fr: 'OK', de: 'OK', ja: 'OK', 'zh-chs': '确定' }),
  product_unavailable_text: text({
    en: 'You can’t buy this one here at the moment. Please choose another.',
    es: 'Ahora no está disponible aquí. Elige otra opción.',
    fr: 'Indisponible ici pour le moment. Choisissez une autre option.',
    de: 'Hier zurzeit nicht erhältlich. Bitte wählen Sie eine andere Variante.',
    ja: '現在こちらではお求めいただけません。ほかの種類をお選びください。',
    'zh-chs': '此规格目前在当地无法购买，请选择其他规格。',
  }),

  // The search. What was searched for stands behind its texts, in quotation marks.
  search_product: searchForProducts,
  search_for_products: searchForProducts,
  cancel: words.cancel,
  clear_all: text({
    en: 'Clear all',
    es: 'Borrar todo',
    fr: 'Tout effacer',
    de: 'Alles löschen',
    ja: 'すべて消去',
    'zh-chs': '全部清除',
  }),
  your_recent_searches: text({
    en: 'Your recent searches',
    es: 'Tus búsquedas recientes',
    fr: 'Vos recherches récentes',
    de: 'Zuletzt gesucht',
    ja: '最近の検索',
    'zh-chs': '最近搜索',
  }),
  did_you_mean: text({
    en: 'Did you mean',
    es: 'Quizás quisiste decir',
    fr: 'Vouliez-vous dire',
    de: 'Meinten Sie',
    ja: 'もしかして',
    'zh-chs': '您是不是要找',
  }),
  product_suggestions: text({
    en: 'Products',
    es: 'Productos',
    fr: 'Produits',
    de: 'Produkte',
    ja: '製品',
    'zh-chs': '产品',
  }),
  view_all_search_results: text({
    en: 'View all results for',
    es: 'Ver todos los resultados de',
    fr: 'Voir tous les résultats pour',
    de: 'Alle Ergebnisse für',
    ja: 'すべての検索結果：',
    'zh-chs': '查看全部结果：',
  }),
  result_count_info: text({
    // Also after a 1
    en: 'found for',
    es: 'en total para',
    fr: 'au total pour',
    de: 'Treffer für',
    ja: '件の検索結果：',
    'zh-chs': '个结果：',
  }),
  we_could_not_find_anything: text({
    en: 'We found nothing for',
    es: 'No encontramos nada para',
    fr: 'Aucun résultat pour',
    de: 'Nichts gefunden für',
    ja: '見つかりませんでした：',
    'zh-chs': '没有找到',
  }),
  try_search_for_different_term: text({
    en: 'Check the spelling, or try another word.',
    es: 'Revisa la ortografía o prueba con otra palabra.',
    fr: 'Vérifiez l’orthographe ou essayez un autre mot.',
    de: 'Prüfen Sie die Schreibweise oder versuchen Sie ein anderes Wort.',
    ja: '入力内容を確認するか、別の言葉でお試しください。',
    'zh-chs': '请检查拼写，或换个词试试。',
  }),
  keep_shopping: text({
    en: 'Keep shopping',
    es: 'Seguir comprando',
    fr: 'Continuer mes achats',
    de: 'Weiter einkaufen',
    ja: '買い物を続ける',
    'zh-chs': '继续购物',
  }),

  // Filters and sorting
  filter_label: text({
    en: 'Filter',
    es: 'Filtrar',
    fr: 'Filtrer',
    de: 'Filtern',
    ja: '絞り込み',
    'zh-chs': '筛选',
  }),
  sort_by: text({
    en: 'Sort by',
    es: 'Ordenar por',
    fr: 'Trier par',
    de: 'Sortieren nach',
    ja: '並べ替え',
    'zh-chs': '排序方式',
  }),
  view_results: text({
    en: 'View results',
    es: 'Ver resultados',
    fr: 'Voir les résultats',
    de: 'Ergebnisse zeigen',
    ja: '結果を見る',
    'zh-chs': '查看结果',
  }),
  // Between these two stands how many: "Show 5 more".
  show: text({
    en: 'Show',
    es: 'Mostrar',
    fr: 'Afficher',
    de: 'Noch',
    ja: 'さらに',
    'zh-chs': '再显示',
  }),
  more: text({
    en: 'more',
    es: 'más',
    fr: 'de plus',
    de: 'anzeigen',
    ja: '件を表示',
    'zh-chs': '项',
  }),
}
