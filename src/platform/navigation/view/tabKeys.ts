/** Phones move between tabs by themselves. */
export const tabKeys = {};
