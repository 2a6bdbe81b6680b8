let held: string | undefined

/** The campaign of the customer service that brought the shopper, for this run only. */
export class CrmIdUtil {
  static setCrmId(id?: string) {
    held = id
  }

  /** Nothing where no campaign did. */
  static getCrmId() {
    return held || undefined
  }
}
