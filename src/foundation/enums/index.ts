/** Every table of codes by the name of its family. Inside the foundation, import the family's own file. */
export * as Enums from './tables'
