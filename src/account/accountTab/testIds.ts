export const TEST_IDS = {
  /** By the section's title, or its position when it has none. */
  getAccountScreenSectionTestId: (key: string | number) => `AccountScreenSection-${key}`.replaceAll(' ', '-'),
  deleteAccountWebviewModal: 'DeleteAccountRow_webview',
} as const;
