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
