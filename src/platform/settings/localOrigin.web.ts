export const localOrigin = () => window.location.origin;
