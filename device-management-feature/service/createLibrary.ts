import { sameId } from '@qv/device-records/sameId'
import { askConnectedDevices } from '@qv/device-records/service/connectedDevices'
import type { OperationName } from '@qv/device-records/service/operations'
import { ResponseCode } from '@qv/device-records/service/responseCodes'
import { randomUuid } from '@qv/platform/random'

type Description<Item, Data> = {
  operations: Record<'load' | 'add' | 'create' | 'update' | 'remove', OperationName>
  /** How the service calls an item's id, in headers and bodies */
  idName: string
  toItem: (data: Data) => Item
  toData: (item: Item) => Data
  /** What the service wants to know of a new item. Its id makes a second try harmless. */
  toNewData: (item: Item) => object
  /** Lays what was made of an item over the item as it is by now. */
  merge: (now: Item, before: Item, after: Item) => Item
  /** The list on the phone that follows the service's */
  list: {
    items: () => Item[]
    set: (items: Item[]) => void
    add: (item: Item) => void
    update: (item: Item) => void
    remove: (item: Item) => void
  }
  onCreated?: (item: Item) => void
}

/** The item was deleted on another phone. */
export class DeletedElsewhere extends Error {
  override name = 'DeletedElsewhere'
}

/** A person's treatments, or their routines: favourites of the maker's own, and what they have made. */
export function createLibrary<Item extends { id: string }, Data>({
  operations,
  idName,
  toItem,
  toData,
  toNewData,
  merge,
  list,
  onCreated,
}: Description<Item, Data>) {
  /** Counts what the person has changed. */
  let changes = 0
  let asked = 0
  /** Which question the list on the phone answers */
  let shown = 0
  /** The last item that was saved, and what it was made of. The answer may have been lost. */
  let sent: { before: Item; item: Item } | undefined
  /** A new item as it was when its creation was first asked for, until that is answered */
  let firstTry: Item | undefined

  const isSame = (one: Item, other: Item) =>
    JSON.stringify(toData(one)) === JSON.stringify(toData(other))

  /** What the person has made of an item, laid over the item as it is by now */
  function layOver(now: Item, before: Item, after: Item): Item {
    // What they have saved here without hearing of it is no change of another phone.
    const hasCome =
      sent && isSame(before, sent.before) && isSame(now, merge(now, sent.before, sent.item))
    return merge(now, sent && hasCome ? sent.item : before, after)
  }

  function keep(item: Item) {
    changes++
    if (list.items().some(it => it.id === item.id)) list.update(item)
    else list.add(item)
  }

  /** `undefined` if the service does not know the item */
  const change = (item: Item, language: string) =>
    askConnectedDevices(operations.update, {
      language,
      headers: { [idName]: item.id },
      body: toData(item),
      read: (data: Data, code) =>
        code === ResponseCode.InvalidTreatmentId ? undefined : toItem(data),
    })

  async function create(item: Item, language: string): Promise<void> {
    const earlier = firstTry?.id === item.id ? firstTry : undefined
    firstTry = earlier ?? item
    const created = await askConnectedDevices(operations.create, {
      language,
      body: toNewData(item),
      read: (data: Data, code) =>
        code === ResponseCode.TreatmentIdExists ? undefined : toItem(data),
    })
    // Without one, an earlier try has created the item and only its answer was lost. The person may
    // have changed something since, so it is also updated.
    const kept =
      created ??
      (earlier ? await library.update(item, earlier, language) : await change(item, language)) ??
      item
    keep(kept)
    firstTry = undefined
    onCreated?.(kept)
  }

  const library = {
    async load(language: string): Promise<void> {
      const before = changes
      const turn = ++asked
      const items = await askConnectedDevices(operations.load, {
        language,
        read: (data: Data[], code) =>
          code === ResponseCode.NoRecordsFound ? [] : data.map(toItem),
      })
      // The answer may be from before a change, and would undo it here.
      if (changes !== before) return library.load(language)
      // A later question has been answered already.
      if (turn < shown) return
      shown = turn
      list.set(items)
    },

    /** Makes one of the maker's own a favourite. */
    async add(item: Item, language: string): Promise<void> {
      const added = await askConnectedDevices(operations.add, {
        language,
        body: { ...toData(item), transaction_id: randomUuid() },
        read: (data: Data, code) => (code === ResponseCode.TreatmentIdExists ? item : toItem(data)),
      })
      keep(added)
    },

    create,
    layOver,

    /**
     * Saves what the person has changed since the item was as `before`. Another phone may have changed
     * it, too. Without an answer about that nothing is saved.
     */
    async update(item: Item, before: Item, language: string): Promise<Item> {
      await library.load(language)
      const now = list.items().find(it => sameId(it.id, item.id))
      const merged = now && layOver(now, before, item)
      // What was deleted may be made again.
      sent = { before: now ?? before, item: merged ?? item }
      const changed = merged && (await change(merged, language))
      if (!changed) throw new DeletedElsewhere('It was deleted on another phone')
      keep(changed)
      return changed
    },

    /** Takes a favourite from the list, or deletes what the person has made. */
    async remove(item: Item, language: string): Promise<void> {
      await askConnectedDevices(operations.remove, { language, body: { [idName]: item.id } })
      changes++
      list.remove(item)
    },
  }
  return library
}
