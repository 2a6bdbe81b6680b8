/*
 * Serves the navigation menu of the fridge, with two icons for each entry: a plain outline and a
 * coloured one for the chosen tab. The menu is built once, when the module loads.
 */
import { api } from '../catalog'
import { pictureAddress, type Route, serve, succeed } from '../route'

/**
 * The keys are the labels shown, and their order here is the order of the tabs. The paths are
 * drawn for the 24 by 24 view box in icon.
 */
const shapes = {
  首页: 'M4 10.5 12 4l8 6.5V18a2 2 0 0 1-2 2h-3v-5.5H9V20H6a2 2 0 0 1-2-2Z',
  分类: 'M4 4h6.5v6.5H4Zm9.5 0H20v6.5h-6.5ZM4 13.5h6.5V20H4Zm9.5 0H20V20h-6.5Z',
  购物车: 'M3 4h2.5l2.3 11h10.4l2.3-8H6.2M9.5 18.3a1 1 0 1 0 0 2 1 1 0 0 0 0-2Zm7 0a1 1 0 1 0 0 2 1 1 0 0 0 0-2Z',
  优惠券: 'M3.5 5.5h17v4.3a2.2 2.2 0 0 0 0 4.4v4.3h-17v-4.3a2.2 2.2 0 0 0 0-4.4Zm6 4.5h5m-5 4h5',
  订单: 'M5 3.5h14v17H5Zm3.8 5h6.4m-6.4 3.7h6.4m-6.4 3.7h3.6'
}

const icon = (shape: string, line: string, fill: string) =>
  pictureAddress(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${shape}" fill="${fill}" stroke="${line}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/></svg>`
  )

const menu = Object.entries(shapes).map(([name, shape]) => ({
  name,
  img: icon(shape, '#4C4C4C', 'none'),
  checkedModeImg: icon(shape, '#28BECA', '#D5F0F2')
}))

export const routes: Route[] = [serve(api.GET_LIST_NAV_MENU, () => succeed(menu))]
