type HttpOutcome = { status?: number; contentType?: string };

/** Starts measuring a request; the result ends the measurement. Both may fail and then measure nothing. */
export type StartHttpMetric = (
  url: string,
  method: string,
) => Promise<(outcome: HttpOutcome) => Promise<void>>;
