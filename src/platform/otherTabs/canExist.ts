/** Whether another browser tab can change the stored state while this one runs. */
export const canHaveOtherTabs: boolean = false;
