/**
 * Asks in one of the boxes that a press beside them doesn't close: `myAlert` in the middle, `alert2` at the bottom. Their
 * back key answers nothing, so nothing else may wait for the answer.
 */
export const askInBox = (box: AlertBox, message?: string, { yes, no }: { yes?: string; no?: string } = {}) =>
  new Promise<boolean>((resolve) => {
    box(
      message,
      null,
      yes,
      () => resolve(true),
      no,
      () => resolve(false)
    )
  })
