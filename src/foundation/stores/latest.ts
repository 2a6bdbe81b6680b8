/**
 * Lets only the latest reply win. Each request begins with a call; the test that it gets tells whether no newer one has
 * begun since:
 *
 *     private readonly begin = latestGuard()
 *
 *     const isLatest = this.begin()
 *     const reply = await httpClient.get(…)
 *     if (isLatest()) this.show(reply)
 */
export function latestGuard() {
  let newest = 0
  return () => {
    const mine = ++newest
    return () => mine === newest
  }
}
