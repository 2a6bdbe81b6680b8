interface EnumEntry {
  /** The code as the services send it. */
  key: number | string
  value: string
}

/** Nothing for a code without an entry: each screen has its own words for that. */
const textOf = (table: object, key: unknown) =>
  Object.values<EnumEntry>(table as Record<string, EnumEntry>).find((entry) => entry.key === key)?.value

/** Codes with their texts. Each entry is also a member under its name. */
class EnumsMap {
  static of<Table extends Record<string, EnumEntry>>(table: Table): EnumsMap & Readonly<Table> {
    return Object.assign(new EnumsMap(), table)
  }

  set(name: string, entry: EnumEntry) {
    Object.assign(this, { [name]: entry })
  }

  getValue(key: unknown) {
    return textOf(this, key)
  }

  getList(): EnumEntry[] {
    return Object.values(this)
  }
}

export class EnumsUtil {
  static EnumsMap = EnumsMap

  /** For a plain table of entries, which carries it as a member of its own. */
  static getValue(this: object, key: unknown) {
    return textOf(this, key)
  }
}
