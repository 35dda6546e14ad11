import { inLocale } from '../cms/content.ts'
import { text } from '../cms/fields.ts'
import { findPerson, fullName, type Person } from './people.ts'
import type { World } from './world.ts'

/** With whom a customer's orders can be shared, by the service's keys. */
export const orderReaders = ['D-1', 'D-2', 'D-3'] as const
export type OrderReader = (typeof orderReaders)[number]

type PrivacyPreferences = {
  /** Nobody of the maker's representatives may write or call. */
  noContact: boolean
  /** Who does not get to see the orders. */
  notShared: Record<OrderReader, boolean>
}

const noPreferences = () => new Map<string, PrivacyPreferences>()

/** What a person has chosen; the same record each time, so a change stays. */
export function privacyPreferencesOf(world: World, { accountNumber }: Person): PrivacyPreferences {
  const all = world.get(noPreferences)
  const known = all.get(accountNumber)
  if (known) return known
  const fresh = { noContact: false, notShared: { 'D-1': false, 'D-2': true, 'D-3': true } }
  all.set(accountNumber, fresh)
  return fresh
}

/** What each switch is for; "$1" is the sponsor's name. */
export const readerNotes = {
  'D-1': text({
    en: 'Let $1 see my orders and help me choose',
    es: '$1 puede ver mis pedidos y ayudarme a elegir',
    fr: '$1 peut voir mes commandes et me conseiller',
    de: '$1 darf meine Bestellungen sehen und mich beraten',
    ja: '$1がご注文の内容を見て、商品選びをお手伝いすることを許可する',
    'zh-chs': '允许 $1 查看我的订单并帮我选购',
  }),
  'D-2': text({
    en: 'Let the leaders of my sponsor’s group see my orders',
    es: 'Los líderes del grupo de mi patrocinador pueden ver mis pedidos',
    fr: 'Les chefs du groupe de mon parrain peuvent voir mes commandes',
    de: 'Die Leitung der Gruppe meines Sponsors darf meine Bestellungen sehen',
    ja: 'スポンサーのグループのリーダーがご注文の内容を見ることを許可する',
    'zh-chs': '允许我的推荐人所在团队的负责人查看我的订单',
  }),
  'D-3': text({
    en: 'Let the representatives above my sponsor see my orders',
    es: 'Los representantes por encima de mi patrocinador pueden ver mis pedidos',
    fr: 'Les représentants au-dessus de mon parrain peuvent voir mes commandes',
    de: 'Die Markenbotschafter über meinem Sponsor dürfen meine Bestellungen sehen',
    ja: 'スポンサーより上位の担当者がご注文の内容を見ることを許可する',
    'zh-chs': '允许我的推荐人以上的品牌代表查看我的订单',
  }),
}

/** Who can get to see a person's orders, and how the service says so. Without a sponsor nobody can. */
export function orderReadersOf(world: World, person: Person) {
  const sponsor = person.sponsor && findPerson(world, { accountNumber: person.sponsor })
  if (!sponsor) return []
  const keys = person.accountType === 'PREF' ? orderReaders : orderReaders.slice(0, 1)
  return keys.map(key => ({
    key,
    note: String(inLocale(readerNotes[key], person.language)).replace('$1', () =>
      fullName(sponsor),
    ),
  }))
}
