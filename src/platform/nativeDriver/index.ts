/** Whether animations can run on the phone's own side, without the app's thread. */
export const HAS_NATIVE_DRIVER = true;
