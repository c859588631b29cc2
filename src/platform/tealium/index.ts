export interface TealiumTag {
  link?(record: Record<string, unknown>): void;
}

/** The tag library that the host page provides. Phones have none. */
export const getPageTag = (): TealiumTag | undefined => (globalThis as { utag?: TealiumTag }).utag;
