// A namespace, so that each screen brings along only the names that it uses.
export * as categoryConf from './categories'
