import { InteractionManager } from 'react-native-web';

/** Milliseconds for which lists may render at a time before others have their turn. */
const SLICE = 50;

// Else lists wait for the browser to be idle. While something moves on the page that can take seconds, in which a
// shopper who scrolls finds the list at its end.
InteractionManager.setDeadline(SLICE);
