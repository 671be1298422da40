/** Off until the remote flags are read here. */
export const isPersonalisationEnabled = (): boolean => false;
