/** Data types and purposes are named as in Apple's manifests, without their prefixes. */
const PURPOSES = {
  service: 'AppFunctionality',
  analytics: 'Analytics',
  personalisation: 'ProductPersonalization',
  marketing: 'DeveloperAdvertising',
} as const;

type Collected = { for: (keyof typeof PURPOSES)[]; isTracked?: true };

/**
 * What the app collects about a shopper. Tracked is what events tell Branch about those who consent to tracking. Card
 * data are missing, because shoppers enter them on the payment gateway's own page.
 */
const COLLECTED: Record<string, Collected> = {
  Name: { for: ['service', 'marketing'], isTracked: true },
  EmailAddress: { for: ['service', 'marketing', 'personalisation'], isTracked: true },
  PhoneNumber: { for: ['service'] },
  PhysicalAddress: { for: ['service'] },
  PurchaseHistory: { for: ['service', 'analytics', 'marketing', 'personalisation'], isTracked: true },
  SearchHistory: { for: ['service', 'analytics', 'marketing', 'personalisation'], isTracked: true },
  ProductInteraction: { for: ['analytics', 'marketing', 'personalisation'], isTracked: true },
  UserID: { for: ['service', 'analytics', 'marketing', 'personalisation'], isTracked: true },
  DeviceID: { for: ['service', 'analytics', 'marketing'], isTracked: true },
  CrashData: { for: ['service'] },
  /** The birthday that members of the loyalty programme give. */
  OtherDataTypes: { for: ['service', 'marketing'] },
};

/** What the app declares to Apple about privacy. Xcode adds the manifests of the packages. */
export const privacyManifest = {
  NSPrivacyTracking: true,
  /** iOS blocks these for everybody who hasn't consented. Branch then uses a domain of its own that doesn't track. */
  NSPrivacyTrackingDomains: ['api-safetrack.branch.io', 'api-safetrack-eu.branch.io'],
  NSPrivacyCollectedDataTypes: Object.entries(COLLECTED).map(
    ([type, { for: purposes, isTracked = false }]) => ({
      NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
      NSPrivacyCollectedDataTypeLinked: true,
      NSPrivacyCollectedDataTypeTracking: isTracked,
      NSPrivacyCollectedDataTypePurposes: purposes.map(
        purpose => `NSPrivacyCollectedDataTypePurpose${PURPOSES[purpose]}`,
      ),
    }),
  ),
  NSPrivacyAccessedAPITypes: [
    {
      NSPrivacyAccessedAPIType: 'NSPrivacyAccessedAPICategoryUserDefaults',
      NSPrivacyAccessedAPITypeReasons: ['CA92.1'],
    },
  ],
};
