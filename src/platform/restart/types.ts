/** What can launch the app from outside. */
export type LaunchEvent = 'link' | 'quickAction';
