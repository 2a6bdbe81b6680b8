import { Colors } from '../../foundation/theme/Colors'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { StyleSheet, View } from '../../toolkit'
import { screen } from '../../toolkit/screen'
import { DetailsSkeleton } from '../components/DetailsSkeleton'

interface CampaignPlaceholderProps {
  title?: string
  hasFailed: boolean
  onRetry: () => void
}

/** Stands for a campaign's product until it has loaded, and when it can't. */
export function CampaignPlaceholder({ title, hasFailed, onRetry }: CampaignPlaceholderProps) {
  return (
    <View style={styles.page}>
      <NavigationBar noLine title={title} loading={!hasFailed} style={styles.white} />
      {hasFailed ? (
        <InvalidLayout
          status={statusType.HTTP_ERROR}
          contentConf={{ httpError: () => ({ onBtnPress: () => onRetry() }) }}
        />
      ) : (
        <DetailsSkeleton />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: screen.bottomInset, backgroundColor: Colors.white },
  white: { backgroundColor: Colors.white }
})
