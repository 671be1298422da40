/** Lets a mouse drag what scrolls sideways. A phone has no mouse. */
export const enableMouseDrag = () => undefined;
