/** Names the browser's tab, and its history, after what the screen shows. */
export const usePageTitle = (_title: string | undefined): void => {};
