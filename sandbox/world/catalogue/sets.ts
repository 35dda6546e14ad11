import type { Words } from './words.ts'

/**
 * Sets are made of products of one line. What ends in "?" is left to the buyer, "*2" goes in twice.
 * A fixed set is sold as it is; of the others the buyer chooses each part's variant.
 */
type SetRow = { name: Words; of: string; lines: number[]; fixed: boolean; discount: number }

// biome-ignore format: a table reads best with one set on a line
export const sets: Record<string, SetRow> = {
  duo: { name: '{line} duo|Dúo {line}|Duo {line}|{line} Duo|{line} デュオ|{line} 双件套', of: 'serum dayCream', lines: [11, 13], fixed: true, discount: 15 },
  routine: { name: '{line} routine|Rutina {line}|Routine {line}|{line} Pflegeroutine|{line} スキンケアセット|{line} 护理套装', of: 'cleansingGel toner serum dayCream', lines: [11, 12, 13, 14, 15], fixed: true, discount: 20 },
  gift: { name: '{line} gift set|Set de regalo {line}|Coffret cadeau {line}|{line} Geschenkset|{line} ギフトセット|{line} 礼盒', of: 'showerGel bodyLotion soap*2 handCream?', lines: [21, 22, 23, 24, 25], fixed: false, discount: 10 },
  wash: { name: '{line} wash set|Set de lavado {line}|Duo lavant {line}|{line} Waschset|{line} ヘアケアセット|{line} 洗护套装', of: 'shampoo conditioner hairMask?', lines: [31, 32, 33, 34], fixed: false, discount: 10 },
  lips: { name: '{line} lip set|Set de labios {line}|Coffret lèvres {line}|{line} Lippenset|{line} リップセット|{line} 唇妆套装', of: 'lipstick lipLiner lipGloss?', lines: [41, 42], fixed: false, discount: 20 },
  daily: { name: '{line} daily pack|Pack diario {line}|Pack quotidien {line}|{line} Tagespaket|{line} デイリーパック|{line} 每日组合', of: 'multivitamin omega magnesium', lines: [51, 52, 53], fixed: true, discount: 15 },
  starter: { name: '{line} starter set|Set de inicio {line}|Coffret découverte {line}|{line} Starterset|{line} スターターセット|{line} 入门套装', of: 'faceDevice faceGel faceHeads?', lines: [90], fixed: false, discount: 10 },
  body: { name: '{line} body set|Set corporal {line}|Coffret corps {line}|{line} Körperset|{line} ボディセット|{line} 身体护理套装', of: 'bodyDevice sculptingGel firmingCream', lines: [10], fixed: true, discount: 10 },
  evening: { name: '{line} evening set|Set de noche {line}|Coffret du soir {line}|{line} Abendset|{line} 夜のセット|{line} 晚间套装', of: 'candle pillowMist essentialOil?', lines: [71, 72], fixed: false, discount: 10 },
  shave: { name: '{line} shaving set|Set de afeitado {line}|Coffret rasage {line}|{line} Rasierset|{line} シェービングセット|{line} 剃须套装', of: 'shavingGel afterShave beardOil?', lines: [81], fixed: false, discount: 10 },
  baby: { name: '{line} first set|Primer set {line}|Premier coffret {line}|{line} Erstausstattung|{line} はじめてセット|{line} 新生儿套装', of: 'wipes*2 careBalm bodyLotion', lines: [82], fixed: true, discount: 15 },
  smile: { name: '{line} set|Set {line}|Coffret {line}|{line} Set|{line} セット|{line} 套装', of: 'toothpaste mouthwash toothbrush', lines: [61], fixed: true, discount: 10 },
}
