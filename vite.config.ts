import { availableParallelism } from 'node:os'
import react from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'
import { services } from './simulator/services/vitePlugin.ts'
import { describeFirstScreen, groups } from './tools/chunks.ts'

process.env.TZ = 'Asia/Shanghai'

export default defineConfig({
  plugins: [react(), services(), describeFirstScreen()],
  resolve: { alias: { 'react-native': 'react-native-web' } },
  build: {
    // The desk and its phone, for the browser tests. What is handed out comes from vite.shop.ts.
    outDir: '.cache/desk',
    target: 'es2022',
    rolldownOptions: {
      input: { desk: 'index.html', phone: 'phone.html' },
      // The home tab is in the first screen's file anyway, whoever else loads it when needed.
      checks: { ineffectiveDynamicImport: false },
      // A constant is written where it is used, so the click keys of later screens stay out of the first one's file.
      optimization: { inlineConst: { mode: 'all' } },
      output: {
        codeSplitting: { groups },
        // Many web servers don't know that .mjs is a script, and browsers then refuse the PDF reader's worker.
        assetFileNames: ({ names }) => `assets/[name]-[hash]${names[0]?.endsWith('.mjs') ? '.js' : '[extname]'}`
      }
    }
  },
  test: {
    environment: 'happy-dom',
    // Each file has a world of its own in a process that goes on: starting one for each took half of the time.
    pool: 'vmForks',
    // With only one, all files would share a world.
    maxWorkers: Math.max(2, availableParallelism()),
    // A test ends before its scripts have been optimized.
    execArgv: ['--no-opt', '--no-maglev', '--max-lazy', '--single-threaded-gc'],
    include: ['src/**/*.test.{ts,tsx}', 'simulator/**/*.test.{ts,tsx}'],
    setupFiles: ['simulator/testSetup.ts'],
    // No test waits, but some load the whole shop, which takes a while on a busy machine.
    testTimeout: 180_000,
    // After a test the hooks wait for the code that its screens have asked for, which may be as much.
    hookTimeout: 180_000,
    restoreMocks: true
  }
})
