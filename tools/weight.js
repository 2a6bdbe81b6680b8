// Checks what the first screen of a production build weighs: node tools/weight.js [FOLDER]
import { readFileSync } from 'node:fs'

const MOST_KB = 200
const MOST_FILES = 12
const HOME = 'HomeTabPage'

const [folder = '.cache/desk'] = process.argv.slice(2)
/**
 * Written by describeFirstScreen in tools/chunks.ts, so a build must come first; without the file
 * this throws.
 */
const { files, scenes } = JSON.parse(readFileSync(`${folder}/first-screen.json`, 'utf8'))
/**
 * A KB is 1000 bytes here: 51,200 gzipped bytes count as 51.2.
 */
const sizes = Object.entries(files).map(([name, bytes]) => [name, bytes / 1000])
const weight = sizes.reduce((sum, [, size]) => sum + size, 0)

for (const [name, size] of sizes) console.log(`${size.toFixed(1).padStart(7)} KB  ${name}`)
console.log(`${weight.toFixed(1).padStart(7)} KB  gzip, before the first screen`)

/**
 * A limit that is kept yields false, which the filter drops; exactly 12 files still pass.
 */
const faults = [
  weight > MOST_KB && `more than ${MOST_KB} KB`,
  sizes.length > MOST_FILES && `more than ${MOST_FILES} files`,
  !scenes.includes(HOME) && 'the home page is not among them: see START in tools/chunks.ts',
  ...scenes.map((scene) => scene !== HOME && `${scene} is among them: something imports its file`)
].filter(Boolean)
for (const fault of faults) console.log(`✗ ${fault}`)
// By this code tools/check.js tells whether the step passed.
process.exit(faults.length ? 1 : 0)
