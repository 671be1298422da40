import { createFlagReader } from './createFlagReader';
import { featureFlagConfig, stringFlagConfig } from './flagTables';
import type { FeatureFlagName, StringFlagName } from './flagTables';

const switches = createFlagReader<FeatureFlagName, boolean>(featureFlagConfig);
const texts = createFlagReader<StringFlagName, string>(stringFlagConfig);

/**
 * The ways in which features read remote flags. A change on the service shows within a minute, on screens that open
 * after that.
 */
export const getIsFeatureFlagEnabled = switches.getValue;
export const getStringFlagValue = texts.getValue;

export const getFlagDefaultValue = switches.getDefaultValue;
export const getStringFlagDefaultValue = texts.getDefaultValue;

/** What the flag service fills. */
export const featureFlags = switches.flags;
export const stringFlags = texts.flags;

/** Every flag is read again: another shopper may have other values. */
export function resetFlagCache(): void {
  switches.resetCache();
  texts.resetCache();
}

export const logInitialFeatureFlagValuesAfterSetup = () =>
  switches.logAllValues('setUserProperties: rolloutFlagHash');
export const logInitialStringFlagValuesAfterSetup = () =>
  texts.logAllValues('setUserProperties: rolloutStringFlagHash');
