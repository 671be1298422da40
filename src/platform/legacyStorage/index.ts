import { NativeModules } from 'react-native';
import type * as SensitiveInfo from 'react-native-sensitive-info';

import { IOS } from '@/platform/device/isIOS';

/**
 * The native module is used directly, because the library's JavaScript enumerates its members, which React Native no
 * longer supports.
 */
const RNSInfo: typeof SensitiveInfo = NativeModules.RNSensitiveInfo;

type Callback<T> = (error: unknown, result?: T) => void;

/** Also supports Node-style callbacks. */
async function tell<T>(operation: Promise<T>, callback?: Callback<T>): Promise<T> {
  try {
    const result = await operation;
    callback?.(null, result);
    return result;
  } catch (error) {
    callback?.(error);
    throw error;
  }
}

/**
 * The keychain (iOS) or shared preferences (Android) in which earlier versions of the app kept their state.
 */
export function createSensitiveStorage(keychainService: string, sharedPreferencesName: string) {
  const options = { keychainService, sharedPreferencesName };
  return {
    getItem: (key: string, callback?: Callback<string | null>) =>
      tell(
        RNSInfo.getItem(key, options).then(value => value ?? null),
        callback,
      ),
    setItem: (key: string, value: string, callback?: Callback<unknown>) =>
      tell(RNSInfo.setItem(key, value, options), callback),
    removeItem: (key: string, callback?: Callback<unknown>) =>
      tell(RNSInfo.deleteItem(key, options), callback),
    getAllKeys: (callback?: Callback<string[]>) =>
      tell(RNSInfo.getAllItems(options).then(listKeys), callback),
  };
}

function listKeys(items: unknown): string[] {
  if (!IOS) return Object.keys(items as Record<string, unknown>);
  const [firstGroup = []] = items as { key: string }[][];
  return firstGroup.map(item => item.key);
}
