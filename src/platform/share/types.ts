export interface SharedContent {
  title: string;
  message: string;
  /** Some systems take the link separately from the message. */
  url?: string;
}

export interface ShareOutcome {
  /** False when the shopper closed the sheet. */
  wasShared: boolean;
  /** What was chosen, where the system tells. */
  activityType?: string;
}
