export interface SharedContent {
  title: string;
  message: string;
  url: string;
}

export interface ShareOutcome {
  /** False when the shopper closed the sheet. */
  wasShared: boolean;
  /** What was chosen, where the system tells. */
  activityType?: string;
}
