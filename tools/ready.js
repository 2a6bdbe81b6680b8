// Installs what the project needs when it is missing or older than the lock file.
import { spawnSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'

export const root = dirname(dirname(fileURLToPath(import.meta.url)))
process.chdir(root)

const changed = (file) => (existsSync(file) ? statSync(file).mtimeMs : 0)

if (changed('node_modules/.package-lock.json') < changed('package-lock.json')) {
  console.log('Installing packages …')
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund'], { stdio: 'inherit', shell: true })
  if (status !== 0) process.exit(status ?? 1)
}
