/*
 * Makes the treasure hunt widget for a given cluster id, with a glow of rays drawn once on import
 * and shared by every widget made here.
 */
import { pictureAddress } from '../../route'
import { widget } from '../layoutRecords'

const GROUND = '#F2603F'

/**
 * Twelve rays, 30 degrees apart, fill the circle. Each is a triangle from the origin, 120 wide at
 * a distance of 600, so gaps stay between neighbours.
 */
const rays = Array.from({ length: 12 }, (_, index) => `<path d="M0 0-60-600H60z" transform="rotate(${index * 30})"/>`)

/** A glow at the top, which fades into the widget's own colour. */
const glow = pictureAddress(
  `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="300"><radialGradient id="a" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="300"><stop stop-color="#FFBE4E" stop-opacity=".6"/><stop offset="1" stop-color="#FFBE4E" stop-opacity="0"/></radialGradient><g transform="translate(375) scale(1.6 1)" fill="url(#a)">${rays.join('')}</g></svg>`
)

export const huntWidget = (clusterId: number) =>
  widget('LANCOIN_LOTTERY', '澜币寻宝', {
    campaignId: String(clusterId),
    module_name: '澜币寻宝',
    bgImg: glow,
    bk_gradient_color: [GROUND],
    countDownNumberColor: '#D63A22',
    countDownBorderColor: '#FFF0CF',
    remindBgColor: '#FFF0CF',
    remindTextColor: '#8C4919'
  })
