/** What a deployment sets: service addresses, keys, ids and picture addresses. Nothing here is read from the host. */

export type Environment = 'PROD' | 'DEV' | 'UAT' | 'SIT'

/** Base addresses of the shop's services; each ends in "/". */
export interface ServiceAddresses {
  SHARE_DOMAIN: string
  GATEWAY_DOMAIN: string
  SERVICE_DOMAIN: string
  STORE_API_DOMAIN: string
  CS_DOMAIN: string
  CRM_DOMAIN: string
  CALL_SERVICE_DOMAIN: string
}

const servicesOf = (environment: string): ServiceAddresses => ({
  SHARE_DOMAIN: `/services/${environment}/web/`,
  GATEWAY_DOMAIN: `/services/${environment}/mall/`,
  SERVICE_DOMAIN: `/services/${environment}/direct/`,
  STORE_API_DOMAIN: `/services/${environment}/${environment === 'dev' ? 'mall' : 'layout'}/`,
  CS_DOMAIN: `/services/${environment}/cs/`,
  CRM_DOMAIN: `/services/${environment}/crm/`,
  CALL_SERVICE_DOMAIN: `/services/${environment}/call/`
})

export const serviceAddresses: Record<Environment, ServiceAddresses> = {
  PROD: servicesOf('prod'),
  DEV: servicesOf('dev'),
  UAT: servicesOf('uat'),
  SIT: servicesOf('sit')
}

/** What a share opens where the mini-program can't: the shop on the web. */
export const shopWebPage = 'https://shop.example/'

/** The number of the shop's customer service. */
export const serviceHotline = '400-000-0000'

/** The number for questions about a parcel. */
export const logisticsHotline = '400-000-0001'

/** WeChat's account id of the shop's mini-program. */
export const miniProgramAccount = 'gh_0123456789ab'

/** Where `public/content/` is served. Imported one by one, its files would cost the first screen a table of them all. */
const standInFolder = new URL(/* @vite-ignore */ `${import.meta.env.BASE_URL}content/`, import.meta.url).href

/** A drawing that stands in for a picture until the deployment names its own on the content server. */
const standIn = (name: string) => `${standInFolder}${name}.svg`

/** Pictures on the content server, by their role. */
export const pictures = {
  brandLife: standIn('brand-life'),
  brandSmart: standIn('brand-smart'),
  brandQuality: standIn('brand-quality'),
  twoRowImagesGround: standIn('two-row-images'),
  eggMachineGround: standIn('egg-machine'),
  loadingRed: standIn('loading-red'),
  loginGift: standIn('login-gift'),
  close: standIn('close'),
  toTheTop: standIn('to-the-top'),
  videoPlay: standIn('video-play'),
  videoReplay: standIn('video-replay'),
  videoClose: standIn('video-close'),
  volumeOn: standIn('volume-on'),
  volumeOff: standIn('volume-off'),
  memberLabel: standIn('member-label'),
  memberCorner: standIn('member-corner'),
  productCoin: standIn('coin'),
  marketCoin: standIn('coin'),
  soldOut: standIn('sold-out'),
  couponNewcomer: standIn('coupon-newcomer'),
  couponNewcomerGrey: standIn('coupon-newcomer-grey'),
  couponMember: standIn('coupon-member'),
  couponMemberGrey: standIn('coupon-member-grey'),
  couponEndsSoon: standIn('coupon-ends-soon'),
  couponReceived: standIn('coupon-received'),
  couponUsed: standIn('coupon-used'),
  couponExpired: standIn('coupon-expired'),
  autoCouponSlogan: standIn('auto-coupon-slogan'),
  autoCouponGround: standIn('auto-coupon-ground'),
  couponAddToCart: standIn('add-to-cart'),
  balanceGround: standIn('balance-ground'),
  balanceTips: standIn('help'),
  balance: standIn('balance'),
  balanceExpired: standIn('balance-expired'),
  unlimitedGround: standIn('unlimited-ground'),
  unlimitedHelp: standIn('help-white'),
  planGround: standIn('plan-ground'),
  browseTaskGround: standIn('browse-task-ground'),
  browseTaskLottery: standIn('lottery-chance'),
  browseTaskCoin: standIn('coin'),
  protectCovered: standIn('protect-covered'),
  protectDrop: standIn('protect-drop'),
  protectApply: standIn('protect-apply'),
  protectFinishedSeal: standIn('protect-finished-seal'),
  protectRefund: standIn('protect-refund'),
  protectNextStep: standIn('protect-next-step'),
  protectMemberGround: standIn('protect-member-ground'),
  straightDownGround: standIn('straight-down-ground'),
  newcomerGround: standIn('newcomer-ground'),
  preSaleGround: standIn('pre-sale-ground'),
  discountDetails: standIn('discount-details'),
  plusPriceLabel: standIn('plus-price-label'),
  plusBannerGround: standIn('plus-banner-ground'),
  plusBannerIcon: standIn('plus-banner-icon'),
  plusButton: standIn('plus-button'),
  plusIdentity: standIn('plus-identity'),
  buyerIdentity: standIn('buyer-identity'),
  greatComment: standIn('great-comment'),
  worryFreeBadge: standIn('worry-free-badge'),
  articlePlay: standIn('article-play'),
  customerService: standIn('customer-service'),
  categoryMore: standIn('category-more'),
  orderAddress: standIn('order-address'),
  orderPromotion: standIn('order-promotion'),
  orderPriceProtect: standIn('order-price-protect'),
  orderCoin: standIn('coin'),
  ticked: standIn('ticked'),
  unticked: standIn('unticked'),
  memberTicked: standIn('member-ticked'),
  memberUnticked: standIn('member-unticked'),
  memberMark: standIn('member-mark'),
  memberGiftSeal: standIn('member-gift-seal'),
  openCardGround: standIn('open-card-ground'),
  couponStacksTag: standIn('coupon-stacks-tag'),
  orderArrow: standIn('order-arrow'),
  addressStrip: standIn('address-strip'),
  memberRightsGround: standIn('member-rights-ground'),
  memberRightsIcon: standIn('plus-crown'),
  routeUnfold: standIn('route-unfold'),
  routeFold: standIn('route-fold'),
  serviceDone: standIn('service-done'),
  groupFlame: standIn('group-flame'),
  groupNewcomerBadge: standIn('group-newcomer-badge'),
  groupMemberBadge: standIn('group-member-badge'),
  groupEnded: standIn('sold-out'),
  seckillShade: standIn('sold-out'),
  seckillRedLightning: standIn('lightning-red'),
  seckillGreenLightning: standIn('lightning-green'),
  seckillRunning: standIn('seckill-running'),
  seckillWaiting: standIn('seckill-waiting'),
  seckillEnded: standIn('seckill-ended'),
  seckillCut: standIn('seckill-cut'),
  seckillPriceLine: standIn('seckill-price-line'),
  seckillGroundWaiting: standIn('seckill-ground-waiting'),
  seckillGroundRunning: standIn('seckill-ground-running'),
  seckillGroundEnded: standIn('seckill-ground-ended'),
  seckillGroundMember: standIn('seckill-ground-member'),
  seckillMarkMember: standIn('seckill-mark-member'),
  seckillMarkNewcomer: standIn('seckill-mark-newcomer'),
  newcomerGiftGround: standIn('newcomer-gift-ground'),
  venueTop: standIn('venue-top'),
  venueBottom: standIn('venue-bottom'),
  venuePoster: standIn('venue-poster'),
  venueButtonWaiting: standIn('venue-button-waiting'),
  venueButtonMember: standIn('venue-button-member'),
  venueTagNewcomer: standIn('venue-gift'),
  venueTagMember: standIn('plus-crown'),
  venueNearlyGone: standIn('venue-nearly-gone'),
  unlimitedPriceGround: standIn('straight-down-ground'),
  unfold: standIn('unfold'),
  couponSoldOut: standIn('coupon-sold-out'),
  couponNotStarted: standIn('coupon-not-started'),
  couponPackArrow: standIn('arrow-white'),
  topRankHeader: standIn('top-rank'),
  linkageChosen: standIn('linkage-chosen'),
  linkageUnchosen: standIn('linkage-unchosen'),
  contentPlay: standIn('video-play'),
  contentHot: standIn('content-hot'),
  contentNew: standIn('content-new'),
  contentTopic: standIn('content-topic'),
  contentManual: standIn('content-manual'),
  contentCardSkeleton: standIn('content-card-skeleton'),
  articleSkeleton: standIn('article-skeleton'),
  labelGround: standIn('label-ground'),
  labelSearch: standIn('label-search'),
  manualSkeleton: standIn('article-skeleton'),
  manualShare: standIn('manual-share'),
  noManuals: standIn('no-manuals'),
  contentListSkeleton: standIn('content-list-skeleton'),
  memberCardOrdinary: standIn('member-card-ordinary'),
  memberCardBrand: standIn('member-card-brand'),
  memberCardPlus: standIn('member-card-plus'),
  memberCardBrandBadge: standIn('brand-badge'),
  memberCardPlusBadge: standIn('plus-badge'),
  memberCardPlusIcon: standIn('plus-crown'),
  memberCardAvatar: standIn('avatar'),
  memberCardCoin: standIn('coin'),
  memberCardArrow: standIn('category-more'),
  memberCardHelp: standIn('help'),
  tagsMore: standIn('tags-more'),
  tagsClose: standIn('tags-close'),
  welfareNewcomer: standIn('welfare-newcomer'),
  welfareSeckill: standIn('welfare-seckill'),
  welfareGroup: standIn('welfare-group'),
  welfareBargain: standIn('welfare-bargain'),
  tickGrey: standIn('tick-grey'),
  tickGreen: standIn('tick-green'),
  tickRed: standIn('tick-red'),
  tickYellow: standIn('tick-yellow'),
  selfOperatedTitle: standIn('self-operated'),
  selfOperatedBadge: standIn('self-operated'),
  brandSupplyTitle: standIn('brand-supply'),
  brandSupplyBadge: standIn('brand-supply'),
  worryFreeTitle: standIn('worry-free-title'),
  promiseBrand: standIn('promise-brand'),
  promiseFamilies: standIn('promise-families'),
  promiseGoods: standIn('promise-goods'),
  promiseService: standIn('promise-service'),
  skuNewcomerTag: standIn('newcomer-tag'),
  thumbUp: standIn('thumb-up'),
  memberBarService: standIn('member-service'),
  memberBarCart: standIn('member-cart'),
  upgradeGround: standIn('upgrade-ground'),
  upgradeMember: standIn('upgrade-member'),
  upgradeCoin: standIn('coin'),
  upgradeRights: standIn('upgrade-rights'),
  paySuccess: standIn('pay-success'),
  paySafety: standIn('pay-safety'),
  subscribeMessages: standIn('subscribe-messages'),
  cartMemberGround: standIn('cart-member-ground'),
  cartMemberIcon: standIn('cart-member-icon'),
  plusYearCard: standIn('plus-year-card'),
  plusTrialCard: standIn('plus-trial-card'),
  plusRightPrice: standIn('plus-right-price'),
  plusRightCoins: standIn('plus-right-coins'),
  plusRightCash: standIn('plus-right-cash'),
  plusRightCoupons: standIn('plus-right-coupons'),
  plusRightGifts: standIn('plus-right-gifts'),
  plusRightTrial: standIn('plus-right-trial'),
  plusRightPartners: standIn('plus-right-partners'),
  plusRightService: standIn('plus-right-service'),
  levelGroundOrdinary: standIn('level-ground-ordinary'),
  levelGroundBrand: standIn('level-ground-brand'),
  levelGroundPlus: standIn('level-ground-plus'),
  levelOrdinary: standIn('level-ordinary'),
  levelBrand: standIn('level-brand'),
  levelPlus: standIn('level-plus'),
  bindDevice: standIn('bind-device'),
  trialLabel: standIn('trial-label'),
  openCardButton: standIn('open-card-button'),
  plusDialogGround: standIn('plus-dialog-ground'),
  redeemGround: standIn('redeem-ground'),
  plusInvitation: standIn('plus-invitation'),
  plusService: standIn('plus-service'),
  memberCentreSkeleton: standIn('member-centre-skeleton'),
  gradeCard0: standIn('grade-card-0'),
  gradeCard1: standIn('grade-card-1'),
  gradeCard2: standIn('grade-card-2'),
  gradeCard3: standIn('grade-card-3'),
  gradeHeader: standIn('grade-header'),
  gradeChart: standIn('grade-chart'),
  rightsHeader: standIn('rights-header'),
  valueHeader: standIn('value-header'),
  discoverySlogan: standIn('discovery-slogan'),
  hotManuals: standIn('hot-manuals'),
  memberContact: standIn('member-contact'),
  birthdayGift: standIn('birthday-gift'),
  birthdayGreeting: standIn('birthday-greeting'),
  coinPrize: standIn('coin-prize'),
  coinExchangeSkeleton: standIn('coin-exchange-skeleton'),
  membersOnlyPrize: standIn('members-only-prize'),
  earnCoins: standIn('earn-coins'),
  spendCoins: standIn('spend-coins'),
  coin: standIn('coin'),
  signCoinBubble: standIn('sign-coin-bubble'),
  signGift: standIn('sign-gift'),
  signRedPacket: standIn('sign-red-packet'),
  signLottery: standIn('sign-lottery'),
  signSevenLottery: standIn('sign-seven-lottery'),
  signDoubleLottery: standIn('sign-double-lottery'),
  signTick: standIn('sign-tick'),
  signPrizeTick: standIn('sign-prize-tick'),
  signCalendar: standIn('sign-calendar'),
  coinRules: standIn('help-white'),
  coinZoneGround: standIn('coin-zone-ground'),
  coinZoneSkeleton: standIn('coin-zone-skeleton'),
  coinZoneShare: standIn('coin-zone-share'),
  retainGround: standIn('retain-ground'),
  retainCoins: standIn('retain-coins'),
  coinCentreGround: standIn('coin-centre-ground'),
  bigWheelBanner: standIn('big-wheel-banner'),
  coinHeadingMark: standIn('coin-heading-mark'),
  coinCoupon: standIn('coin-coupon'),
  coinVisitorBubble: standIn('coin-visitor-bubble'),
  bubbleTip: standIn('bubble-tip'),
  lotteryWheel: standIn('lottery-wheel'),
  lotteryChance: standIn('lottery-chance'),
  filter: standIn('filter')
}

/** The key under which the services check signed queries: eight characters. */
export const requestSigningKey = 'shopsign'

/** The key under which the activation of a balance plan is signed: eight other characters. */
export const planActivationKey = 'plansign'

/** Where uploaded files are kept, and where their pictures are read: from the fast copies or from the sources. */
export const fileStorage = {
  imageBucket: 'shop-images',
  videoBucket: 'shop-videos',
  imageCopies: '/services/pictures/',
  imageSources: '/services/picture-sources/'
}

/** The outside service of the shop's questionnaires. */
export const questionnaireAddress = 'https://questionnaire.example'

/** The shop's own web hosts, each by an address on it. Only their pages get the shopper's token and are obeyed. */
export const ownWebSites = ['/', shopWebPage]

/** The web pages of articles, videos, topics and manuals. */
export const contentAddress = { production: '/services/prod/web/etc/', test: '/services/dev/web/etc/' }

/** The web pages of the shop's agreements. */
export const agreementAddress = {
  production: '/services/prod/web/etc/agreement',
  test: '/services/dev/web/etc/agreement'
}

/** Who answers the questions that come from a product's page. */
export const productStaffGroupId = '480001'

/** Who answers the questions about an order. */
export const orderStaffGroupId = '480002'

/** Who answers the questions that come from the category tab. */
export const shopStaffGroupId = '480000'

/** Who answers the questions about a refund. */
export const afterSalesStaffGroupId = '480003'

/** Who answers the questions about a partner's right. */
export const rightsStaffGroupId = '480004'

/** What the search box of a configured search suggests. */
export const searchPlaceholder = '十字对开门冰箱'

/** The content server's folder of small pictures that the shop names by itself. */
export const imageFolder = '/services/pictures/app/'
