import { observableRef, runInAction } from 'mobx'
import { ApiCatalog } from '../net/ApiCatalog'
import { httpClient } from '../net/httpClient'
import { outcomeOf } from '../net/outcome'
import { BaseStore } from './BaseStore'

declare global {
  interface ApiResults {
    /** Address of the picture. */
    GET_MINI_CODE: string | null
  }
}

interface MiniCodeRequest {
  mpType: number
  /** Page of the mini-program, with `scene` as the parameters that it gets. */
  page: string
  scene: string
  width: number
  height: number
}

/** The codes on share posters that open the shop's mini-program. Each picture is asked for once in a run. */
class CodeStore extends BaseStore {
  /** Picture by code key. */
  @observableRef accessor miniCodeObj: Readonly<Record<string, string>> = {}
  readonly tempObj: Record<string, MiniCodeRequest> = {}
  private readonly running: Record<string, Promise<void>> = {}

  createMiniCodeKey(mpType: number, page: string, scene: string, width: number, height: number) {
    const key = [mpType, page, scene, width, height].join('_')
    if (!this.miniCodeObj[key]) this.tempObj[key] = { mpType, page, scene, width, height }
    return key
  }

  createScene(parameters: Record<string, unknown>) {
    return Object.entries(parameters)
      .map(([name, value]) => `${name}=${value}`)
      .join('&')
  }

  /** Resolves when the picture has come or failed to; it stands in `miniCodeObj` then. */
  async getMiniCode(key: string) {
    const request = this.tempObj[key]
    if (this.miniCodeObj[key] || !request) return
    this.running[key] ??= this.fetchMiniCode(key, request).finally(() => delete this.running[key])
    await this.running[key]
  }

  private async fetchMiniCode(key: string, { mpType, page, scene, width, height }: MiniCodeRequest) {
    const query = { reWidth: width, reHeight: height }
    const call = httpClient.post(ApiCatalog.GET_MINI_CODE, query, { mpType, page, scene }, { modalLoading: true })
    const { result, error, envelope } = await outcomeOf(call)
    if (!result) return this._handleError(error ?? envelope)
    runInAction(() => {
      this.miniCodeObj = { ...this.miniCodeObj, [key]: result }
    })
  }
}

export const codeStore = new CodeStore()
