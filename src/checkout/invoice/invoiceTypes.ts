/**
 * The `invoiceType` numbers, 1 for an electronic invoice and 2 for a VAT special one.
 */
export const invoiceTypes = { ELECTRONIC: 1, VAT_SPECIAL: 2 } as const
