export const startHttpMetric = async () => async () => undefined;
