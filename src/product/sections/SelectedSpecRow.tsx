/*
 * Shows the chosen specification with its count, or a prompt to choose when the specification is
 * missing or empty.
 */
import { Colors } from '../../foundation/theme/Colors'
import { getPt } from '../../foundation/theme/Theme'
import { readable } from '../../foundation/util/unreadable'
import { StyleSheet, Text } from '../../toolkit'
import { InfoRow, LINE_HEIGHT } from '../components/InfoRow'

interface SelectedSpecRowProps {
  specification?: string
  count?: number
  onItemPress?: () => void
}

/**
 * The count falls back to 1 and appears only beside a specification, so a count of 3 without one
 * still gives the prompt.
 */
export function SelectedSpecRow({ specification, count = 1, onItemPress }: SelectedSpecRowProps) {
  return (
    <InfoRow label="已选" onPress={() => onItemPress?.()}>
      <Text numberOfLines={1} style={styles.choice}>
        {specification ? readable`${specification}，${count}件` : '请选择'}
      </Text>
    </InfoRow>
  )
}

const styles = StyleSheet.create({
  choice: { fontSize: getPt(26), lineHeight: LINE_HEIGHT, color: Colors.text.titleGray }
})
