/** What screens reckon with or write behind a sign. Only these: a field that nobody reads must not fail a reply. */
const AMOUNTS = new Set([
  'actualCouponDiscount',
  'balanceAmount',
  'campaignDiscount',
  'couponAmount',
  'couponDiscount',
  'deliveryFee',
  'depositAmount',
  'discount',
  'originalPrice',
  'paymentPrice',
  'plusPrice',
  'preferentialDiscount',
  'preferentialPrice',
  'price',
  'prodPrice',
  'reduceAmount',
  'satisfyAmount',
  'virtualCurrencyAmount',
  'virtualCurrencyDiscount'
])

const isAmount = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && Number.isFinite(Number(value)))

/** For the `check` of a result by which money is spent: at any depth an amount is a number, its text, or absent. */
export function checkAmounts(result: unknown) {
  if (!result || typeof result !== 'object') return
  for (const [name, value] of Object.entries(result)) {
    if (AMOUNTS.has(name) && value != null && !isAmount(value)) throw new TypeError(`No amount in ${name}`)
    checkAmounts(value)
  }
}
