import { changeSettings, hosts } from './host/settings'

// As the first import of a test file, this lets its `renderScene` run on the refrigerator.
changeSettings({ kind: 'fridge', version: hosts.fridge.newestVersion })
