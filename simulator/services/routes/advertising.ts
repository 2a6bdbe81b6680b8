import { api } from '../catalog'
import { type Route, serve, succeed } from '../route'
import { sample } from '../world'

/** Every device here came through an advertisement, and counts as new until its first start is reported. */
const isNew = sample(() => true)

export const routes: Route[] = [
  serve(api.JUDGE_ADAPTDEVICE, () => succeed({ matchRes: 1, activeRes: isNew.current ? 1 : 0, secondStayRes: 0 })),
  serve(api.REPORT_ADAPTDEVICE, ({ query }) => {
    if (query.actionType === '0') isNew.current = false
    return succeed()
  })
]
