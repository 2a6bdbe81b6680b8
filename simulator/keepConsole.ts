const given = globalThis.console

/** The shop switches the console off for its run. At the desk and in tests its messages are wanted. */
Object.defineProperty(globalThis, 'console', { configurable: true, get: () => given, set() {} })

export {}
