/** Yuan as the shop writes them where amounts stand under each other: "12.00". An absent amount is 0. */
export const twoDecimals = (yuan?: number | null) => Number(yuan ?? 0).toFixed(2)

/** Some services reckon in fen. */
export const toYuan = (fen?: number | null) => (fen ?? 0) / 100
