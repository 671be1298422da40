/**
 * Has no slash at its end, as callers append a path.
 */
export const getVideoSite = () => 'https://www.youtube.com';
