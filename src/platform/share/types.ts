export interface SharedContent {
  title: string;
  message: string;
  /** Where the system takes a link apart from the message. */
  url?: string;
}

export interface ShareOutcome {
  /** False when the shopper closed the sheet. */
  wasShared: boolean;
  /** What was chosen, where the system tells. */
  activityType?: string;
}
