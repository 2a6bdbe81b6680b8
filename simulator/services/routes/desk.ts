/*
 * Lists the steps that can be taken at the desk for one user and runs a chosen one. Both routes
 * work out the steps afresh from the userId in the query.
 */
import { deskStepsOf } from '../deskSteps'
import { Refusal, type Route, type ServiceRequest, serve, succeed } from '../route'

const stepsOf = ({ query }: ServiceRequest) => deskStepsOf({ userId: query.userId ?? '' })

function run(request: ServiceRequest) {
  const { actor, subject, action } = request.body
  // The list may have changed since it was sent, so the step is looked up again by all three
  // fields, and one that has gone is refused.
  const step = stepsOf(request).find((one) => one.actor === actor && one.subject === subject && one.action === action)
  if (!step) throw new Refusal('记录已变化，这一步不能再做')
  step.run()
  return succeed()
}

export const routes: Route[] = [
  serve('/services/desk/steps', (request) => succeed(stepsOf(request))),
  serve('/services/desk/run', run)
]
