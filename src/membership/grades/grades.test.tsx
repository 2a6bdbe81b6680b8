/*
 * Checks the width of the grade line as plain arithmetic, then the way two pages recover from a
 * bad reply. The page cases spoil one simulated service, wait for the error bar, mend the service
 * and press retry.
 */
import { screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { renderScene, world } from '../../../simulator/renderScene'
import { api } from '../../../simulator/services/catalog'
import { serve, succeed } from '../../../simulator/services/route'
import { countLineWidth } from './GradeProgressLine'

// The line ends at the last grade reached, 286 for each step after the first: 200 lies between 100
// and 300 and still gives 286.
test.each([
  ['between two grades', 200, [0, 100, 300, 600], 286],
  ['at a grade', 100, [0, 100, 300], 286],
  ['beyond the last grade', 900, [0, 100, 300], 572],
  ['below the first grade', 5, [10, 100], 0],
  ['with one grade', 50, [0], 0]
])('the line of a growth value %s', (_name, value, starts, width) => {
  const gradeList = starts.map((gradeValue) => ({ gradeValue }))
  expect(countLineWidth(value, gradeList)).toBeCloseTo(width)
})

/**
 * The grade lies outside 0 to 3, though the growth value is a number.
 */
const unknownGrade = { grade: 4, growthValue: 1, nextGrade: -1, nextGrowthValue: 0 }

test.each([
  ['MemberRightsPage', 'no reply', () => world.fail(api.GET_MEMBER_GRADE), '黄金会员'],
  [
    'MemberRightsPage',
    'an unknown grade',
    () => world.replace(serve(api.GET_MEMBER_RIGHTS, () => succeed(unknownGrade))),
    '黄金会员'
  ],
  ['GrowthValueListPage', 'no reply', () => world.fail(api.GET_MEMBER_RIGHTS), '18727']
] as const)('%s raises the error bar after %s, and its retry loads', async (scene, _name, spoil, loaded) => {
  // Assigned inside `prepare`, because spoiling a service returns the function that restores it.
  let mend = () => {}
  const { press } = await renderScene(scene, {
    prepare: () => {
      mend = spoil()
    }
  })
  // Waiting for the error bar first gives the next check its meaning: before any reply, the text
  // would be absent anyway.
  await screen.findByTestId('status-dataError')
  expect(screen.queryByText(loaded)).toBeNull()
  mend()
  await press('刷新')
  await screen.findByText(loaded)
  expect(screen.queryByTestId('status-dataError')).toBeNull()
})
