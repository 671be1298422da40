/** Makes horizontal lists draggable with a mouse. Not needed on phones. */
export const enableMouseDrag = () => undefined;

/** Prevents the click event that follows a drag. */
export const swallowNextClick = () => undefined;
