/*
 * Shows the tasks of one set and connects the list with the flow that carries out a press. A
 * skeleton stands in until the first load has ended; after that there is either the list or,
 * without rows, nothing. The store belongs to the flow, and as an observer the widget draws again
 * when its rows change. Clicks are reported here, while the flow reaches the list and the dialog
 * through the refs it holds.
 */
import { observer } from 'mobx-react'
import { useState } from 'react'
import { getPt } from '../../foundation/theme/Theme'
import { BaseImage } from '../../kit/images/BaseImage'
import { MyMessageDialog } from '../../kit/modal/MyMessageDialog'
import type { RendererProps } from '../../layout/container/renderer'
import { pictures } from '../../settings'
import { categoryConf } from '../../shell/statistics/categoryConf'
import { reportClick } from '../../shell/statistics/statisticsReporter'
import { StyleSheet, View } from '../../toolkit'
import { useReloadOnReturn } from '../reloads'
import { TaskFlow } from './TaskFlow'
import { TaskListView } from './TaskListView'

/** The tasks of one set, with their rewards and the shopper's progress. */
export const TaskWidget = observer(function TaskWidget(props: Partial<RendererProps<'TASK'>>) {
  const { taskSetId, layoutId, isFold, foldRow } = props
  // The initializer runs once per mounted widget, so two widgets on a page have their own rows and
  // dialogs.
  const [flow] = useState(() => new TaskFlow())
  const { store } = flow
  useReloadOnReturn(() => {
    // The layout has to be set before the answer comes, since rows are built with it: a task that
    // leads to this very page is recognized only by the same layout.
    store.setLayoutId(layoutId)
    return store.fetchTaskListData(taskSetId)
  }, props)

  // A failed first load sets `isInit` too. The skeleton then goes away and, with `taskList` still
  // null, nothing is shown.
  if (!store.isInit) return <BaseImage source={pictures.taskSkeleton} style={styles.placeholder} />
  if (!store.taskList?.length) return null

  const ofSet = { taskcollection_id: taskSetId }
  const refresh = () => {
    reportClick(categoryConf.CLICK_TASK_BUTTON_UPDATE, ofSet)
    store.fetchTaskListData(taskSetId, 'refresh')
  }
  const reportFold = (wasExpanded: boolean) =>
    reportClick(wasExpanded ? categoryConf.CLICK_TASK_BUTTON_COLLAPSE : categoryConf.CLICK_TASK_BUTTON_UNFOLD, ofSet)
  return (
    <View style={styles.frame}>
      <TaskListView
        ref={flow.list}
        taskList={store.taskList}
        isFold={isFold}
        foldRow={foldRow}
        refreshTaskSchedule={refresh}
        onTaskPoint={(taskid) => reportClick(categoryConf.CLICK_TASK_BUTTON_TODO, { taskid })}
        onTasksOrRewards={flow.onTasksOrRewards}
        ConstrolExpand={reportFold}
      />
      <MyMessageDialog ref={flow.dialog} iconStyle={styles.dialogIcon} titleStyle={styles.dialogTitle} />
    </View>
  )
})

const styles = StyleSheet.create({
  placeholder: { width: getPt(750), height: getPt(754), marginVertical: getPt(20) },
  frame: { width: getPt(710), margin: getPt(20) },
  dialogIcon: { marginTop: getPt(56) },
  dialogTitle: { marginTop: getPt(24) }
})
