/**
 * Every utility class by its name, those of subsystems too: each is a line in `utilityClasses.ts`. The index loads them
 * all, so the floors below import a class from its own file.
 */
export * as Utils from './utilityClasses'
