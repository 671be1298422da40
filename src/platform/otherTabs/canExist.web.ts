export const canHaveOtherTabs = true;
