/** A point in time while the app runs, its ISO text after a restart. */
export type Moment = Date | string;
