/*
 * Puts a PDF under a title bar and supplies the views for loading and for failure, so that pages
 * need to pass little more than a title and a `url`.
 */
import { Colors } from '../../foundation/theme/Colors'
import { NavigationBar } from '../../kit/bars/NavigationBar'
import { InvalidLayout, statusType } from '../../kit/status/InvalidLayout'
import { LoadFailure } from '../../kit/status/LoadFailure'
import { LoadingView } from '../../kit/status/LoadingView'
import { StyleSheet, View } from '../../toolkit'
import { PdfView, type PdfViewProps } from '../../toolkit/PdfView'

/**
 * `Partial` makes `url` optional here, and the screen handles its absence.
 */
interface PdfScreenProps extends Partial<PdfViewProps> {
  title?: string
  onLeftPress?: () => void
}

const renderLoading = () => <LoadingView fillParent />

const renderError = (retry: () => void) => <LoadFailure onRetry={retry} />

/** A document under a white title bar. */
export function PdfScreen({ title, onLeftPress, url, ...view }: PdfScreenProps) {
  // Without a `url`, or with an empty one, the empty layout replaces the PDF view. The two
  // renderers come after `view`, so a caller's own would be overridden.
  return (
    <View style={styles.page}>
      <NavigationBar {...{ title, onLeftPress }} hasWideTitle noLine style={styles.bar} />
      {url ? (
        <PdfView {...view} {...{ url, renderLoading, renderError }} />
      ) : (
        <InvalidLayout status={statusType.EMPTY} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  bar: { backgroundColor: Colors.white }
})
