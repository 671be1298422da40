import { InteractionManager } from 'react-native-web';

/** How long, in ms, lists may render before other tasks get their turn. */
const SLICE = 50;

// By default lists render only when the browser is idle. During animations that can take seconds, and a shopper who
// scrolls would reach the end of the rendered rows.
InteractionManager.setDeadline(SLICE);
