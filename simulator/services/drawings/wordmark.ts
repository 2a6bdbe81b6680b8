import { circle, FONT, line } from './paint'

/** The maker's name and promise, white on nothing, for the head of the home page. */
export const wordmark = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 360 64" font-family="${FONT}" fill="#fff">${
  line('M5 44c10-26 22-26 30-12s18 12 26-6', '#fff', 6) + circle(62, 18, 5, '#FFE08A')
}<text x="80" y="46" font-size="37" font-weight="700" letter-spacing="3">澜朵</text>${line(
  'M172 21v24',
  '#fff',
  1.4,
  'opacity=".6"'
)}<text x="187" y="41" font-size="23" letter-spacing="1">让家更懂生活</text></svg>`
