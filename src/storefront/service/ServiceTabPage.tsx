/*
 * Makes the service tab from the shared widget tab page by fixing its layout type, and exports it
 * as a scene.
 */
import { observer } from 'mobx-react'
import { defineScene } from '../../shell/page/defineScene'
import { exposurePage } from '../../shell/statistics/exposure'
import { WidgetTabPage, WidgetTabType } from '../tabs/WidgetTabPage'

class ServiceTabPage extends WidgetTabPage {
  protected readonly tabType = WidgetTabType.SERVICE_PAGE
}

export default defineScene(observer(exposurePage(ServiceTabPage)))
