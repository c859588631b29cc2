/** Shows a page in the system's browser view, which also covers native dialogs. */
export type OpenInAppBrowser = (url: string, toolbarColor?: string) => Promise<void>;
