import { mergeConfig } from 'vite'
import whole from './vite.config.ts'

/** The shop alone, for the page of a host: docs/hosting.md. */
export default mergeConfig(whole, {
  build: {
    outDir: 'dist',
    license: { fileName: 'licenses.md' },
    rolldownOptions: {
      input: 'src/hosting.ts',
      preserveEntrySignatures: 'strict',
      output: { entryFileNames: 'shop.js' }
    }
  }
})
