/*
 * Fetches the description pictures of one product and draws them at full screen width. Fetching
 * depends on skuId alone and drawing on showDescImgs, so the addresses can be there before the
 * pictures are first wanted. The handler turns the reply into a list of addresses, once for the
 * check and once for the state.
 */
import { memo, useEffect, useState } from 'react'
import { ApiCatalog } from '../../../foundation/net/ApiCatalog'
import { checkTexts } from '../../../foundation/net/checks'
import { httpClient } from '../../../foundation/net/httpClient'
import { outcomeOf } from '../../../foundation/net/outcome'
import { BaseImage } from '../../../kit/images/BaseImage'
import type { DescriptionTab } from '../../../product/records'
import { StyleSheet } from '../../../toolkit'
import { screen } from '../../../toolkit/screen'
import type { GroupPurchaseProductDetailHandler } from './GroupPurchaseProductDetailHandler'

interface ProductDescImgsProps {
  skuId: number | null
  showDescImgs: boolean
  handler: GroupPurchaseProductDetailHandler
}

/** Asks for the pictures of a product at once, and draws them from the first time that they are to show. */
export const ProductDescImgs = memo(function ProductDescImgs({ skuId, showDescImgs, handler }: ProductDescImgsProps) {
  const [imgs, setImgs] = useState<string[]>([])
  const [wasShown, setWasShown] = useState(showDescImgs)
  // Setting state while rendering makes React render again at once. The flag never goes back, so
  // pictures once drawn stay when showDescImgs turns false.
  if (showDescImgs && !wasShown) setWasShown(true)

  useEffect(() => {
    if (!skuId) return
    // Belongs to one run of the effect. If skuId goes from 11 to 12, the cleanup clears the flag
    // of 11, and its late reply can't overwrite the pictures of 12.
    let isWanted = true
    // Tests the addresses that the handler derives, not the raw tabs.
    const check = (result: DescriptionTab[]) => checkTexts(handler.handleProductImg({ result }))
    outcomeOf(httpClient.get(ApiCatalog.PRODUCT_DESCRIPTION, { skuId, spuId: '' }, { check })).then((outcome) => {
      if (outcome.ok && isWanted) setImgs(handler.handleProductImg(outcome))
    })
    return () => {
      isWanted = false
    }
  }, [skuId, handler])

  // The index is the key since the same address may occur twice.
  return wasShown && imgs.map((address, index) => <BaseImage key={index} source={address} style={styles.picture} />)
})

const styles = StyleSheet.create({ picture: { width: screen.width } })
