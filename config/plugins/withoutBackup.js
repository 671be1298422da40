import plugins from 'expo/config-plugins';

import { addBelow } from './addBelow.js';

const EXCLUDE = `    var state = URL.documentsDirectory.appending(path: "mmkv", directoryHint: .isDirectory)
    var notInBackups = URLResourceValues()
    notInBackups.isExcludedFromBackup = true
    try? FileManager.default.createDirectory(at: state, withIntermediateDirectories: true)
    try? state.setResourceValues(notInBackups)`;

/** Keeps the stored state, which contains the login, out of the iPhone's backups. Its folder is that of MMKV. */
export default function withoutBackup(config) {
  return plugins.withAppDelegate(config, delegate => {
    addBelow(delegate.modResults, /\) -> Bool \{$/, 'no-backup', EXCLUDE);
    return delegate;
  });
}
