import { contentQuery } from '../content/contentQuery';

/** Under which the editors publish the home tab. */
export const homeContentQuery = contentQuery('mobile-home-content', 'mobile-home-v2');
