import { firebaseAnalytics, safelyLogFirebase } from '@/analytics/firebaseAnalytics';
import { ENABLE_ROLLOUT } from '@/platform/build';
import type { FlagValue, RemoteFlag } from '@/platform/featureFlags/types';
import { stringifyObjectValues } from '@/utils/stringifyObjectValues';

/** A flag has an end date, after which another default applies. */
export type FlagConfig<Value extends FlagValue> = {
  /** "MM-dd-yyyy". The flag ends at the beginning of that day, in the device's time zone. */
  endTime: string;
  defaultValueBeforeEnd: Value;
  defaultValueAfterEnd: Value;
};

/** How long, in ms, a value is cached, because screens read flags in every render. */
const CACHE_TIME = 60000;
/** The maximum length of a property in the analytics service. */
const LONGEST_PROPERTY = 24;

export function isBeforeEndTime(endTime: string): boolean {
  const [month, day, year] = endTime.split('-').map(Number) as [number, number, number];
  return Date.now() < new Date(year, month - 1, day).getTime();
}

/** Creates the functions that read the flags of one table. Each value is also reported to analytics. */
export function createFlagReader<Name extends string, Value extends FlagValue>(
  table: Readonly<Record<Name, FlagConfig<Value>>>,
) {
  const names = Object.keys(table) as Name[];
  const readings = new Map<Name, { lastValue: Value; lastChecked: number }>();

  function getDefaultValue(name: Name): Value {
    const { endTime, defaultValueBeforeEnd, defaultValueAfterEnd } = table[name];
    return isBeforeEndTime(endTime) ? defaultValueBeforeEnd : defaultValueAfterEnd;
  }

  const collect = <Result>(read: (name: Name) => Result) =>
    Object.fromEntries(names.map(name => [name, read(name)])) as Record<Name, Result>;

  const flags = collect((name): RemoteFlag<Value> => {
    const defaultValue = getDefaultValue(name);
    return { defaultValue, value: defaultValue };
  });

  function getValue(name: Name): Value {
    if (!ENABLE_ROLLOUT) return getDefaultValue(name);
    const last = readings.get(name);
    if (last && Date.now() - last.lastChecked < CACHE_TIME) return last.lastValue;

    const { value } = flags[name];
    readings.set(name, { lastValue: value, lastChecked: Date.now() });
    if (value !== last?.lastValue) {
      const report = () => firebaseAnalytics.setUserProperty(name, String(value));
      void safelyLogFirebase(report, `setUserProperties: ${name}, ${value}`);
    }
    return value;
  }

  return {
    flags,
    getDefaultValue,
    getValue,
    resetCache: () => readings.clear(),
    logAllValues(customMessage: string) {
      const report = () =>
        firebaseAnalytics.setUserProperties(
          stringifyObjectValues(
            collect(name => flags[name].value),
            LONGEST_PROPERTY,
          ),
        );
      void safelyLogFirebase(report, customMessage);
    },
  };
}
