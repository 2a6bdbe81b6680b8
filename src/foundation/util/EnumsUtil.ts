export interface EnumEntry {
  /** The code as the services send it. */
  key: number | string
  value: string
}

/** Codes with their texts. Each entry is also a member under its name. */
class EnumsMap {
  static of<Table extends Record<string, EnumEntry>>(table: Table): EnumsMap & Readonly<Table> {
    return Object.assign(new EnumsMap(), table)
  }

  set(name: string, entry: EnumEntry) {
    Object.assign(this, { [name]: entry })
  }

  /** Nothing for a code without an entry: each screen has its own words for that. */
  getValue(key: unknown) {
    return this.getList().find((entry) => entry.key === key)?.value
  }

  getList(): EnumEntry[] {
    return Object.values(this)
  }
}

export class EnumsUtil {
  static EnumsMap = EnumsMap

  /** A plain table of entries carries it as its own member. */
  static getValue(this: object, key: unknown) {
    return EnumsMap.prototype.getValue.call(Object.assign(new EnumsMap(), this), key)
  }
}
