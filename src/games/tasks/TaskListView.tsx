/*
 * Draws a card of tasks with a refresh control on top and, when there is something to hide, a
 * control below that folds or unfolds the list. A press on a row is first passed on for counting,
 * then either handed to the parent as a task that can be done or answered with the row's own
 * toast. The position of the last task that could be done is remembered, so that a parent which
 * learns later of a reward can call `fadeOut` and have it played over that row until a timer ends
 * it.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { Colors } from '../../foundation/theme/Colors'
import { FontSizes } from '../../foundation/theme/FontSizes'
import { getPt } from '../../foundation/theme/Theme'
import { Toast } from '../../shell/overlay/Toast'
import arrowDown from '../../sources/icons/arrow-down.svg'
import refreshIcon from '../../sources/icons/refresh.svg'
import { Image, StyleSheet, Text, TouchableOpacity, View } from '../../toolkit'
import { REWARD_TIME, TaskLine } from './TaskLine'
import type { TaskRow } from './taskRows'

export interface TaskListViewRef {
  /** Plays the reward over the task that was pressed last. */
  fadeOut(): void
}

interface TaskListViewProps {
  taskList: TaskRow[]
  isFold?: boolean
  /** How many tasks show while the list is folded. */
  foldRow?: number
  refreshTaskSchedule: () => void
  /** For every press on a task's button. */
  onTaskPoint: (taskId: number) => void
  /** For a press on a task that can be done. */
  onTasksOrRewards: (task: TaskRow) => void
  ConstrolExpand: (wasExpanded: boolean) => void
  ref?: Ref<TaskListViewRef>
}

/** A list of another length folds again. */
function useExpanded(count: number) {
  // The length is kept beside the flag, so that a change of the list can be noticed while
  // rendering.
  const [state, setState] = useState({ count, isExpand: false })
  // Setting state here makes React render again before anything is drawn, and the counts are equal
  // then, so it does not loop. A refreshed list of the same length keeps its fold.
  if (state.count !== count) setState({ count, isExpand: false })
  return [state.isExpand, (isExpand: boolean) => setState({ count, isExpand })] as const
}

export function TaskListView({ taskList, isFold, foldRow, ref, ...on }: TaskListViewProps) {
  const [isExpand, setExpand] = useExpanded(taskList.length)
  // A position in the list. Folded rows are the first ones of the whole list, so it means the same
  // row folded or not.
  const pressed = useRef<number>(undefined)
  const [rewarded, setRewarded] = useState<number>()
  // The ref is read when `fadeOut` is called, not when the handle is made. Before any task that
  // can be done was pressed it holds undefined, and nothing plays.
  useImperativeHandle(ref, () => ({ fadeOut: () => setRewarded(pressed.current) }))
  useEffect(() => {
    if (rewarded === undefined) return
    // The cleanup drops this timer when another row is rewarded or the view goes away, so an old
    // timer cannot cut a newer reward short.
    const timer = setTimeout(() => setRewarded(undefined), REWARD_TIME)
    return () => clearTimeout(timer)
  }, [rewarded])

  const press = (task: TaskRow, index: number) => {
    on.onTaskPoint(task.taskId)
    if (task.canPress) {
      pressed.current = index
      on.onTasksOrRewards(task)
    } else if (task.toastDec) Toast.show(task.toastDec)
  }
  const toggle = () => {
    setExpand(!isExpand)
    // Hands over the state before the press: true means that the list has just been folded.
    on.ConstrolExpand(isExpand)
  }

  // Without `foldRow` the folded list shows no task at all, only the control.
  const folded = taskList.slice(0, foldRow || 0)
  // With 5 tasks and a `foldRow` of 3 two are hidden and the control shows; with 3 tasks there is
  // nothing to hide, so it does not.
  const canFold = Boolean(isFold) && folded.length < taskList.length
  return (
    <View style={styles.card}>
      <TouchableOpacity style={styles.refresh} onPress={on.refreshTaskSchedule}>
        <Image source={refreshIcon} resizeMode="contain" style={styles.refreshIcon} />
        <Text style={styles.control}>刷新任务状态</Text>
      </TouchableOpacity>
      {(canFold && !isExpand ? folded : taskList).map((task, index) => (
        <TaskLine
          key={`${index} ${task.taskId}`}
          task={task}
          showsReward={index === rewarded}
          onPress={() => press(task, index)}
        />
      ))}
      {canFold && (
        <TouchableOpacity style={styles.expand} onPress={toggle}>
          <Text style={styles.control}>{isExpand ? '收起' : '更多任务'}</Text>
          <Image source={arrowDown} style={[styles.arrow, isExpand && styles.turned]} />
        </TouchableOpacity>
      )}
    </View>
  )
}

const tintColor = Colors.text.tipsGray

const styles = StyleSheet.create({
  card: { paddingBottom: getPt(12), borderRadius: getPt(12), backgroundColor: Colors.white },
  refresh: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: getPt(8),
    height: getPt(76),
    paddingTop: getPt(12),
    paddingHorizontal: getPt(28)
  },
  refreshIcon: { width: getPt(30), height: getPt(32), tintColor },
  control: { fontSize: FontSizes.f24, color: Colors.text.tipsGray },
  expand: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: getPt(4), height: getPt(64) },
  arrow: { width: getPt(28), height: getPt(28), tintColor },
  turned: { transform: [{ rotate: '180deg' }] }
})
