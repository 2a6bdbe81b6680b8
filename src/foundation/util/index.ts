/** Every utility class by its name. Inside the foundation, import the class's own file. */
export * as Utils from './classes'
