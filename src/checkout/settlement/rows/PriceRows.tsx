/*
 * Turns a record of labels and texts into rows of the price summary, and offers a closing row for
 * the total.
 */
import { Fragment, type ReactNode } from 'react'
import { Price } from '../../../kit/cards/Price'
import { Text } from '../../../toolkit'
import type { PriceLines } from '../store/previewTexts'
import { Row, texts } from './parts'

interface PriceRowsProps {
  lines: PriceLines
  isDiscount?: boolean
  /** What stands under the line with this label. */
  under?: Record<string, ReactNode>
}

export function PriceRows({ lines, isDiscount, under }: PriceRowsProps) {
  // A line with an empty text is dropped together with whatever `under` holds for its label. Rows
  // follow the record's key order, and the labels serve as React keys.
  return Object.entries(lines)
    .filter(([, text]) => text)
    .map(([label, text]) => (
      <Fragment key={label}>
        <Row label={label}>
          <Text style={isDiscount ? texts.red : texts.plain}>{text}</Text>
        </Row>
        {under?.[label]}
      </Fragment>
    ))
}

/**
 * The empty label leaves the left side blank, so the total stands at the right.
 */
export const TotalRow = ({ amount }: { amount: number }) => (
  <Row label="">
    <Price label={<Text style={texts.plain}>合计：</Text>} value={amount} size={32} signSize={24} />
  </Row>
)
