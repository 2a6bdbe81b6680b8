/*
 * Loads and keeps the state of one battle for the page to observe. The id has to be set first;
 * then the campaign is loaded, and its callback is the place to start the requests that depend on
 * it. Answers that a newer request of the same kind has overtaken are dropped. Likes live in one
 * map apart from the arguments, so an argument shown twice has one state. When the user changes,
 * everything personal is replaced and loaded again.
 */
import { action, computed, observable, observableRef, reaction } from 'mobx'
import { sideEnum, topicCampaignStatus } from '../../foundation/enums/TopicBattleEnums'
import { injected } from '../../foundation/inject/points'
import { checkPage, checkRecord } from '../../foundation/net/checks'
import { outcomeOf } from '../../foundation/net/outcome'
import { PortableApiCatalog } from '../../foundation/net/PortableApiCatalog'
import { latestGuard } from '../../foundation/stores/latest'
import { oneAtATime } from '../../foundation/stores/oneAtATime'
import { PortableBaseStore } from '../../foundation/stores/PortableBaseStore'
import { PortableListAdapter } from '../../foundation/stores/PortableListAdapter'
import type { Id } from '../../foundation/util/ids'
import { countOf, textOf, textsOf } from '../../foundation/util/readers'
import { loginStore } from '../../shell/login/loginStore'
import { afterLikePress, argumentOf, type TopicArgument } from './arguments/argumentViews'
import {
  bystander,
  campaignViewOf,
  playerViewOf,
  prosPercentageOf,
  sideEmojiOf,
  type TopicBattleCampaignView
} from './battle/battleViews'
import type {
  CommentLikeState,
  TopicBattleCampaign,
  TopicBattleComment,
  TopicBattlePlayer,
  TopicShareTexts
} from './records'

/**
 * The id is the one the texts were requested for, so a reader can tell which battle they belong
 * to.
 */
export type TopicBattleShareInfo = Required<TopicShareTexts> & { id: Id }

const PAGE_SIZE = 10
/** The like service also takes likes of other things. */
const LIKE_OF_ARGUMENT = 2

/**
 * With deep off, the map observes which object stands under a key, not the fields inside it. A
 * like must therefore be changed by setting a new object.
 */
const newLikes = () => observable.map<string, CommentLikeState>({}, { deep: false })

function receive(comment: TopicBattleComment, likes: Map<string, CommentLikeState>) {
  const argument = argumentOf(comment)
  // Keys are strings, so ids 12 and '12' meet in one entry. An argument that arrives again, in a
  // list or as the user's own, overwrites the entry with the later reading. One without an id gets
  // no entry.
  if (argument.id) likes.set(String(argument.id), { isGood: argument.isGood, goodNum: argument.goodNum })
  return argument
}

function checkCampaign({ status }: TopicBattleCampaign) {
  // The status decides what the page shows, so a reply without a numeric one has to count as a
  // failed load.
  if (typeof status !== 'number') throw new TypeError('No battle')
}

/** One battle, the user's part in it, and the arguments of both sides. */
export class TopicBattleStore extends PortableBaseStore {
  articleId?: Id
  @observable accessor isMainLoading: boolean | undefined
  /**
   * Turned off when the first main load ends, and not turned on again by later loads, so a reload
   * leaves the present battle on screen.
   */
  @observable accessor showSkeleton = true
  @observable accessor contentDelete = false
  @observable accessor topicContentStatus: number = topicCampaignStatus.NOT_START
  @observableRef accessor campaignBaseInfo: TopicBattleCampaignView | null = null
  @observable accessor joinNum = 0
  @observable accessor prosNum = 0
  consNum = 0
  @observableRef accessor rule: string[] = []
  @observableRef accessor playerInfo = bystander
  @observableRef accessor ownComment: TopicArgument | null = null
  @observableRef accessor shareInfo: TopicBattleShareInfo | null = null
  /** The one current copy of every argument's likes, by its id. */
  @observableRef accessor commentLikeManager = newLikes()
  @observableRef accessor prosCommentListAdapter = new PortableListAdapter<TopicArgument>(this)
  @observableRef accessor consCommentListAdapter = new PortableListAdapter<TopicArgument>(this)

  /**
   * Each begin function answers a test that holds until the same guard is begun again. The three
   * kinds of request have their own guards, so reloading the player doesn't discard a campaign on
   * its way.
   */
  private readonly beginMain = latestGuard()
  private readonly beginPlayer = latestGuard()
  private readonly beginShare = latestGuard()
  private latestPlayerLoad = Promise.resolve()

  private get adapters() {
    // Built at each read, because the adapters are replaced when the user changes and a kept array
    // would still hold the old ones.
    return [this.prosCommentListAdapter, this.consCommentListAdapter]
  }

  get prosCommentList() {
    return this.prosCommentListAdapter.dataList
  }

  get consCommentList() {
    return this.consCommentListAdapter.dataList
  }

  /** Also before the first load. */
  get isCommentListLoading() {
    return this.adapters.some(({ isLoading }) => isLoading !== false)
  }

  get commentListCanLoadMore() {
    return this.adapters.some(({ canLoadMore }) => canLoadMore)
  }

  /** A side's first page could not be read. A later one is asked for again by scrolling. */
  get hasCommentListFailed() {
    return this.adapters.some(({ errorMsg, canLoadMore, isLoading }) => errorMsg && !canLoadMore && !isLoading)
  }

  get prosPercentage() {
    return prosPercentageOf(this.prosNum, this.joinNum)
  }

  get consPercentage() {
    // Derived from the other side and not from its own count, so the two always add up to 100: 33
    // gives 67.
    return 100 - this.prosPercentage
  }

  @computed get prosEmoji() {
    return sideEmojiOf(this.topicContentStatus, sideEnum.PROS, this.prosPercentage)
  }

  @computed get consEmoji() {
    return sideEmojiOf(this.topicContentStatus, sideEnum.CONS, this.consPercentage)
  }

  /** The battle runs, and the user has a side in it. */
  get isFighting() {
    return this.topicContentStatus === topicCampaignStatus.GOING && this.playerInfo.side !== sideEnum.NOT
  }

  get showAddItem() {
    return this.isFighting && !this.ownComment?.id
  }

  setArticleId(articleId?: Id) {
    this.articleId = articleId
  }

  /** Answers the way to stop. */
  followUser() {
    // The reaction fires when the user code changes, not when it is set up, so the first load
    // stays with the caller. Signing in, signing out and switching users all count as changes.
    return reaction(
      () => loginStore.userInfo?.userCode,
      () => this.startOverForUser()
    )
  }

  /**
   * The action covers the code up to the first await. What follows a reply changes state through
   * showCampaign and showFailure, which are actions themselves.
   */
  @action async fetchMainData(isPreview = false, onLoaded?: () => void) {
    if (!this.articleId) return this.showCampaign({ status: topicCampaignStatus.DELETE })
    const isLatest = this.beginMain()
    this.isMainLoading = true
    const { result, error, envelope } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_CMS_TOPIC_DETAIL,
        queryString: { id: this.articleId, isPreview },
        others: { check: checkCampaign }
      })
    )
    // The newer load is still running and will end the loading state itself.
    if (!isLatest()) return
    if (!result) return this.showFailure(error ?? envelope)
    this.showCampaign(result)
    // Asked after showCampaign, which is what sets contentDelete.
    if (!this.contentDelete) onLoaded?.()
  }

  readonly fetchCommentList = () => {
    this.fetchSide(this.prosCommentListAdapter, sideEnum.PROS)
    this.fetchSide(this.consCommentListAdapter, sideEnum.CONS)
  }

  readonly loadMoreCommentList = () => {
    // Both columns scroll together, so one end of the list asks for more on both sides.
    for (const adapter of this.adapters) adapter.fetchMoreList()
  }

  /** Ends when the newest state is there, also where a later load has taken this one's place. */
  fetchPlayerInfo() {
    // loadPlayer runs up to its first await before this assignment is done, so by the time any
    // reply arrives the field already holds the newest load.
    this.latestPlayerLoad = this.loadPlayer()
    return this.latestPlayerLoad
  }

  async fetchShareInfo() {
    const id = this.articleId
    if (!id) return
    const isLatest = this.beginShare()
    const call = injected.http.fetch({ url: PortableApiCatalog.GET_CMS_TOPIC_SHARE, queryString: { id } })
    const { result } = await outcomeOf(call)
    // A failed or overtaken request leaves the earlier share texts in place.
    if (result && isLatest()) this.showShareTexts(result, id)
  }

  /** `onSideTaken` hears every answer of the service; an empty one means that nothing was taken. */
  readonly takeSide = oneAtATime(async (side: number, onSideTaken?: (result: unknown) => void) => {
    // Without a sign-in nothing is sent and the callback stays silent.
    if (!(await loginStore.signIn())) return
    const { ok, kind, result } = await outcomeOf(
      injected.http.fetch({
        url: PortableApiCatalog.GET_CMS_TOPIC_CLICK_TAKE_SIDE,
        method: 'post',
        body: { side, id: this.articleId }
      })
    )
    // The side may have been taken all the same, and then a further press takes none.
    if (kind === 'noReply') this.fetchPlayerInfo()
    if (!ok) return
    if (result) {
      // Awaited before the callback, so that the caller finds the new side in playerInfo.
      await this.fetchPlayerInfo()
      this.countVote(side)
    } else this.askAgain()
    onSideTaken?.(result)
  })

  /** Gives a like or takes it back. A visitor's counts on this device only. */
  async toggleLike(id: Id, before: CommentLikeState) {
    // The new state is worked out from what the user saw, but stored after the service has agreed,
    // so a failed request leaves the old like standing.
    const { isGood, goodNum } = afterLikePress(before)
    const { isLogin, userInfo } = loginStore
    if (isLogin) {
      const { ok } = await outcomeOf(
        injected.http.fetch({
          url: PortableApiCatalog.GET_CMS_TOPIC_CLICK_LIKE,
          method: 'post',
          body: { tid: id, status: Number(isGood), type: LIKE_OF_ARGUMENT },
          others: { modalLoading: true }
        })
      )
      // If the user changed while the request ran, the like belongs to the former one and must not
      // enter the new user's map.
      if (!ok || userInfo?.userCode !== loginStore.userInfo?.userCode) return
    }
    this.updateLikeInfo(id, isGood, goodNum)
  }

  @action updateLikeInfo(id: Id, isGood: boolean, goodNum: number) {
    // An id that no loaded argument has registered is ignored.
    if (this.commentLikeManager.has(String(id))) this.commentLikeManager.set(String(id), { isGood, goodNum })
  }

  private fetchSide(adapter: PortableListAdapter<TopicArgument>, side: number) {
    if (!this.articleId) return
    // Taken now, because the reader below runs after the reply, when the field may already hold
    // the next user's map.
    const likes = this.commentLikeManager
    adapter.fetchDataList(
      PortableApiCatalog.GET_CMS_TOPIC_COMMENT_PAGE,
      PAGE_SIZE,
      { id: this.articleId, side },
      ({ result }) => result?.list?.map((comment) => receive(comment, likes)),
      { check: checkPage }
    )
  }

  private async loadPlayer(): Promise<void> {
    const id = this.articleId
    if (!id) return
    const isLatest = this.beginPlayer()
    const call = injected.http.fetch({
      url: PortableApiCatalog.GET_CMS_TOPIC_USER_BEHAVIOR,
      queryString: { id },
      others: { check: checkRecord }
    })
    const { result } = await outcomeOf(call)
    // Suppose load A is overtaken by B: when A's reply comes it is dropped and A answers B's
    // promise, so whoever awaits A goes on after B has ended.
    if (!isLatest()) return this.latestPlayerLoad
    if (result) this.showPlayer(result, id)
    else this.missed(this.fetchPlayerInfo)
  }

  /** The lists and their likes are new ones, so that pages still on their way for the last user fill the old. */
  @action private startOverForUser() {
    this.playerInfo = bystander
    this.ownComment = null
    this.commentLikeManager = newLikes()
    this.prosCommentListAdapter = new PortableListAdapter(this)
    this.consCommentListAdapter = new PortableListAdapter(this)
    // Before the campaign is there, its own callback will start these loads; starting them here
    // too would double them.
    if (!this.campaignBaseInfo || this.contentDelete) return
    this.fetchCommentList()
    this.fetchPlayerInfo()
  }

  @action private showCampaign(campaign: TopicBattleCampaign) {
    // Done before the deleted case returns, so that the skeleton and an old error go away there as
    // well.
    this.endMainLoad()
    this._cleanError()
    if (campaign.status === topicCampaignStatus.DELETE) {
      this.contentDelete = true
      return
    }
    this.topicContentStatus = campaign.status
    this.campaignBaseInfo = campaignViewOf(campaign)
    this.prosNum = countOf(campaign.prosNum)
    this.consNum = countOf(campaign.consNum)
    this.joinNum = countOf(campaign.joinNum)
    this.rule = textsOf(campaign.rule)
  }

  @action private showFailure(error: unknown) {
    this.endMainLoad()
    this._handleError(error)
  }

  private endMainLoad() {
    // Not an action itself; both callers are, which keeps these changes in one step with theirs.
    this.isMainLoading = false
    this.showSkeleton = false
  }

  @action private showPlayer(player: TopicBattlePlayer, articleId: Id) {
    this.playerInfo = playerViewOf(player, articleId)
    // The user's own argument enters the same like map as the lists, so a like on either copy
    // shows on both.
    this.ownComment = player.ownComment ? receive(player.ownComment, this.commentLikeManager) : null
  }

  @action private showShareTexts(texts: TopicShareTexts, id: Id) {
    // An empty title or picture falls back to the campaign's, so the campaign should be loaded
    // first. The description has no fallback.
    const { contentTitle = '', mainImg = '' } = this.campaignBaseInfo ?? {}
    this.shareInfo = {
      shareTitle: textOf(texts.shareTitle) || contentTitle,
      shareDesc: textOf(texts.shareDesc),
      shareImgUrl: textOf(texts.shareImgUrl) || mainImg,
      id
    }
  }

  /**
   * Adds the vote locally, as the campaign isn't loaded again: 40 of 100 for the pros side becomes
   * 41 of 101.
   */
  @action private countVote(side: number) {
    if (side === sideEnum.PROS) this.prosNum++
    else this.consNum++
    this.joinNum++
  }
}
