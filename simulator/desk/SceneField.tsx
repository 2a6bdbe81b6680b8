/*
 * Lists the ids of the sample scenes in a select that stays on its disabled prompt, so the same
 * scene can be opened twice running.
 */
import { sceneSamples } from '../scenes/samples'

/**
 * map has made a new array, so sorting it in place leaves sceneSamples as it was.
 */
const ids = sceneSamples.map(({ id }) => id).sort()

/** Opens a scene with its sample parameters. */
export function SceneField({ open }: { open: (id: string) => void }) {
  return (
    <select aria-label="示例页面" value="" onChange={(event) => open(event.target.value)}>
      <option value="" disabled>
        查看示例页面…
      </option>
      {ids.map((id) => (
        <option key={id}>{id}</option>
      ))}
    </select>
  )
}
