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

/** Single constants, so that each travels with the screen that draws it. */
export * as pictures from './pictures'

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

/** Where the content service keeps its videos, and the fast host that plays them. Neither ends in "/". */
export const videoHosts = { bucket: '/services/video-bucket', cdn: '/services/video-cdn' }

/** The outside service of the shop's questionnaires. */
export const questionnaireAddress = 'https://questionnaire.example'

/**
 * Further web hosts of the shop, each by an address on it. Only the pages of these, of `SHARE_DOMAIN` and of
 * `contentAddress` get the shopper's token and are obeyed, and over plain http none of them.
 */
export const ownWebSites = ['/', shopWebPage]

/** The web pages of articles, videos, topics and manuals. */
export const contentAddress = { production: '/services/prod/web/etc/', test: '/services/dev/web/etc/' }

/** The web pages of the shop's agreements. */
export const agreementAddress = {
  production: '/services/prod/web/etc/agreement',
  test: '/services/dev/web/etc/agreement'
}

/** The PDF that a distributor agrees to before a withdrawal. */
export const withdrawalAgreementAddress = '/services/documents/withdrawal-agreement.pdf'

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

/** Single constants like the pictures, so that the first screen doesn't carry them. */
export * as TemplateID from './templateIds'
