/** Native handles keyboard navigation between tabs itself. */
export const tabKeys = {};
