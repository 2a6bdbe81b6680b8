/*
 * Draws the page around a product that isn't there yet: the one flag `hasFailed` picks both the
 * bar's loading state and the body, so the two can't disagree.
 */
import { Colors } from '../../foundation/theme/Colors'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { DetailsSkeleton } from '../components/DetailsSkeleton'

interface CampaignPlaceholderProps {
  title?: string
  hasFailed: boolean
  /**
   * Handed to the failure view alone. Nothing is kept here, so the skeleton comes back only when
   * the owner sets `hasFailed` to false again.
   */
  onRetry: () => void
}

/** Stands for a campaign's product until it has loaded, and when it can't. */
export function CampaignPlaceholder({ title, hasFailed, onRetry }: CampaignPlaceholderProps) {
  return (
    <View style={styles.page}>
      <NavigationBar noLine title={title} loading={!hasFailed} style={styles.white} />
      {hasFailed ? <LoadFailure onRetry={onRetry} /> : <DetailsSkeleton />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: screen.bottomInset, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white }
})
