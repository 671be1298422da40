/** Lets a mouse drag what scrolls sideways. A phone has no mouse. */
export const enableMouseDrag = () => undefined;

/** Keeps the release of a drag from being a click. */
export const swallowNextClick = () => undefined;
