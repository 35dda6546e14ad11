import type { Person } from '../people.ts'

type Fields = Record<string, unknown>

/** What people have saved with one of the profile services: a list for each, the oldest first */
export class SavedRecords<Saved extends Fields> {
  readonly idField: keyof Saved & string
  readonly defaultField: keyof Saved & string
  readonly #empty: Partial<Saved>
  readonly #initial: (person: Person) => Partial<Saved>[]
  #nextId: number
  #byOwner = new Map<string, Saved[]>()

  constructor(options: {
    idField: keyof Saved & string
    firstId: number
    /** Only one of a person's records has this flag. */
    defaultField: keyof Saved & string
    /** All other fields; what is not known of a record is null. */
    fields: readonly string[]
    initial: (person: Person) => Partial<Saved>[]
  }) {
    this.idField = options.idField
    this.defaultField = options.defaultField
    this.#empty = Object.fromEntries(options.fields.map(name => [name, null])) as Partial<Saved>
    this.#initial = options.initial
    this.#nextId = options.firstId
  }

  of(person: Person): Saved[] {
    const known = this.#byOwner.get(person.accountNumber)
    if (known) return known
    const records = this.#initial(person).map(fields => this.#make(fields))
    this.#byOwner.set(person.accountNumber, records)
    return records
  }

  find = (person: Person, id: unknown) => this.of(person).find(each => each[this.idField] === id)

  /** Saves a record as it comes, in the place of the one with its id. */
  save(person: Person, fields: Partial<Saved>): Saved {
    const records = this.of(person)
    const known = this.find(person, fields[this.idField])
    const saved = this.#make(fields)
    if (known) records[records.indexOf(known)] = saved
    else records.push(saved)
    if (saved[this.defaultField])
      for (const other of records) Object.assign(other, { [this.defaultField]: other === saved })
    return saved
  }

  /** False when the person has none with this id. */
  remove(person: Person, id: unknown): boolean {
    const known = this.find(person, id)
    if (known) this.of(person).splice(this.of(person).indexOf(known), 1)
    return known !== undefined
  }

  #make(fields: Partial<Saved>): Saved {
    const id = fields[this.idField] ?? this.#nextId++
    return { ...this.#empty, [this.defaultField]: false, ...fields, [this.idField]: id } as Saved
  }
}
