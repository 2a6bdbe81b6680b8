import { afterEach, beforeEach } from 'vitest'
import { endTest, startTest } from './phone'

// All test files of a process share the module of the phone, so its hooks are set here, once for each file.
beforeEach(startTest)
afterEach(({ task }) => endTest(task.result?.state === 'fail'))
