import { expect, test } from 'vitest'
import { allScenePages } from '../../src/app/allScenePages'
import { sceneSamples } from './samples'

// A sample with an empty `hosts` list isn't toured; one without `hosts` is.
test('the tour reaches every scene that has a page, and no other, each sample under an id of its own', () => {
  const toured = sceneSamples.filter(({ hosts }) => hosts?.length !== 0).map(({ scene }) => scene)
  expect(new Set(toured)).toEqual(new Set(Object.keys(allScenePages)))
  const ids = sceneSamples.map(({ id }) => id)
  // Keeps each id that isn't at its first place, so a failure prints the repeated ones: A, B, A
  // leaves A.
  expect(ids.filter((id, index) => ids.indexOf(id) !== index)).toEqual([])
})
