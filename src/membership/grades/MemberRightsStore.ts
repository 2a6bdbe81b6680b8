/*
 * Loads the shopper's own growth and the list of grades together, and derives from them what the
 * page draws. The two are accepted or refused as a pair, so the card never mixes a new grade with
 * an old list. The getters stand in with defaults until the first pair has come.
 */
import { action, observable, observableRef } from 'mobx'
import { BaseStore } from '../../foundation/stores/BaseStore'
import { latestGuard } from '../../foundation/stores/latest'
import { fetchGradeInfo, fetchRightsInfo, type GradeInfo, type GrowthInfo } from './growthService'
import { type Grade, isGrade, MemberRightsTable } from './MemberRightsTable'

/** The shopper's grade among all grades. What was loaded last stays when a load fails. */
export class MemberRightsStore extends BaseStore {
  @observableRef private accessor growth: (GrowthInfo & { grade: Grade }) | undefined
  @observableRef accessor gradeList: GradeInfo[] = []
  @observable accessor dataError = false
  private readonly begin = latestGuard()

  /** Nothing has come yet. */
  get isLoading() {
    // A reload with data on screen doesn't count as loading, while a retry after a failed first
    // load does, since `fetchAllData` clears `dataError`.
    return !this.growth && !this.dataError
  }

  get grade() {
    return this.growth?.grade ?? 0
  }

  get rightsList() {
    return this.growth ? MemberRightsTable.getRightsList(this.growth.grade) : []
  }

  /** All that the grade card draws. */
  get card() {
    const { grade, gradeList } = this
    // Missing growth gives zeros, yet `getCardGradeInfo` below gets the undefined grade itself and
    // so picks its fallback look. The difference is 0 at the highest grade, where `nextGrade` is
    // -1 and `nextGrowthValue` has no meaning.
    const { growthValue = 0, nextGrade = 0, nextGrowthValue = 0 } = this.growth ?? {}
    return {
      ...MemberRightsTable.getCardGradeInfo(this.growth?.grade),
      grade,
      gradeList,
      growthValue,
      nextGrade,
      growthValueDiff: nextGrade > -1 ? nextGrowthValue - growthValue : 0,
      gradeName: MemberRightsTable.getGradeName(grade, gradeList),
      nextGradeName: MemberRightsTable.getGradeName(nextGrade, gradeList)
    }
  }

  @action async fetchAllData() {
    const isLatest = this.begin()
    this.dataError = false
    const [own, all] = await Promise.all([fetchRightsInfo(), fetchGradeInfo()])
    // After an `await` the code is outside the action, hence the separate `show`. An outdated
    // answer changes neither data nor error flag.
    if (isLatest()) this.show(own.result, all.result)
  }

  @action private show(growth?: GrowthInfo | null, gradeList?: GradeInfo[] | null) {
    // A grade outside the table counts as a failure, because the rights and rates are looked up by
    // it. Nothing is assigned before the check has passed.
    if (growth && gradeList && isGrade(growth.grade)) {
      this.growth = { ...growth, grade: growth.grade }
      this.gradeList = gradeList
    } else this.dataError = true
  }
}
