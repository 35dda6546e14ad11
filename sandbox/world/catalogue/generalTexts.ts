import type { Words } from './words.ts'

/** What a product's page says about every product, or about every product of a sort */
// biome-ignore format: a table reads best with one text on a line
export const generalTexts = {
  off: '{n}% off|{n}\u00a0% de descuento|-{n}\u00a0%|{n}\u00a0% günstiger|{n}%オフ|立减 {n}%',
  whileStocksLast: '**While stocks last.** The [terms of sale]({page}) apply.|**Hasta agotar existencias.** Se aplican las [condiciones de venta]({page}).|**Dans la limite des stocks disponibles.** Voir les [conditions de vente]({page}).|**Solange der Vorrat reicht.** Es gelten die [Verkaufsbedingungen]({page}).|**在庫がなくなり次第終了します。**[販売条件]({page})が適用されます。|**售完即止。**适用[销售条款]({page})。',
  saleEnds: 'This price holds while the sale runs.|Este precio vale mientras dure la promoción.|Ce prix est valable pendant l’offre.|Dieser Preis gilt, solange die Aktion läuft.|この価格はセール期間中のみです。|此价格仅限活动期间。',
  refund: 'You can return it within 30 days. [How to return it]({page})|Puedes devolverlo en 30 días. [Cómo devolverlo]({page})|Vous pouvez le retourner sous 30 jours. [Comment le retourner]({page})|Rückgabe innerhalb von 30 Tagen möglich. [So geht die Rückgabe]({page})|30日以内なら返品できます。[返品の方法]({page})|30 天内可退货。[如何退货]({page})',
  shipping: 'Delivered in 3 to 5 working days.|Entrega en 3 a 5 días laborables.|Livraison en 3 à 5 jours ouvrés.|Lieferung in 3 bis 5 Werktagen.|3〜5営業日でお届けします。|3 至 5 个工作日送达。',
  warranty: 'Two years of warranty.|Dos años de garantía.|Garantie de deux ans.|Zwei Jahre Garantie.|2年保証。|两年保修。',
  keepsLabel: 'How long does it keep?|¿Cuánto tiempo se conserva?|Combien de temps se conserve-t-il\u00a0?|Wie lange ist es haltbar?|どのくらい保存できますか？|可以保存多久？',
  keeps: 'Twelve months once it is open.|Doce meses una vez abierto.|Douze mois après ouverture.|Nach dem Öffnen zwölf Monate.|開封後12か月です。|开封后 12 个月。',
  suitsLabel: 'Does it suit sensitive skin?|¿Es apto para piel sensible?|Convient-il aux peaux sensibles\u00a0?|Eignet es sich für empfindliche Haut?|敏感肌でも使えますか？|敏感肌可以使用吗？',
  suits: 'Yes. Try it on a small spot first.|Sí. Pruébalo primero en una zona pequeña.|Oui. Faites d’abord un essai sur une petite zone.|Ja. Testen Sie es zuerst an einer kleinen Stelle.|はい。まず目立たない部分でお試しください。|可以，请先小范围试用。',
  pack: 'The pack is made of recycled material.|El envase es de material reciclado.|L’emballage est en matière recyclée.|Die Verpackung ist aus recyceltem Material.|容器はリサイクル素材です。|包装采用再生材料。',
  refill: 'Empty packs go back to the shop.|Los envases vacíos vuelven a la tienda.|Les emballages vides sont repris en boutique.|Leere Verpackungen nehmen wir zurück.|空き容器は店頭で回収します。|空瓶可回收至门店。',
  softer: 'felt a difference after four weeks|notó la diferencia tras cuatro semanas|ont senti une différence après quatre semaines|spürten nach vier Wochen einen Unterschied|4週間後に違いを実感|四周后感受到变化',
  again: 'would buy it again|lo volvería a comprar|le rachèteraient|würden es wieder kaufen|また買いたいと回答|愿意再次购买',
  asked: '120 people tried it for four weeks.|120 personas lo probaron durante cuatro semanas.|120 personnes l’ont testé pendant quatre semaines.|120 Personen haben es vier Wochen lang getestet.|120人が4週間試しました。|120 人试用四周。',
  often: 'Works best when you use it regularly.|Funciona mejor si lo usas con regularidad.|Pour de meilleurs résultats, utilisez-le régulièrement.|Wirkt am besten bei regelmäßiger Anwendung.|継続して使うとより効果的です。|坚持使用效果更佳。',
  noDiet: 'Food supplements do not replace a varied diet.|Los complementos no sustituyen una dieta variada.|Les compléments ne remplacent pas une alimentation variée.|Nahrungsergänzung ersetzt keine abwechslungsreiche Ernährung.|サプリメントは食事の代わりにはなりません。|膳食补充剂不能替代均衡饮食。',
  children: 'Keep out of the reach of children.|Mantener fuera del alcance de los niños.|Tenir hors de portée des enfants.|Für Kinder unzugänglich aufbewahren.|お子様の手の届かない所に保管してください。|请置于儿童接触不到的地方。',
  eyes: 'Avoid contact with your eyes.|Evita el contacto con los ojos.|Évitez le contact avec les yeux.|Kontakt mit den Augen vermeiden.|目に入らないようご注意ください。|避免接触眼睛。',
  setOf: 'In this set|En este set|Dans ce coffret|In diesem Set|セット内容|套装包含',
  ingredient: 'The key ingredient of this line.|El ingrediente clave de esta línea.|L’ingrédient clé de cette gamme.|Der wichtigste Inhaltsstoff dieser Linie.|このシリーズの主要成分です。|本系列的关键成分。',
} satisfies Record<string, Words>
