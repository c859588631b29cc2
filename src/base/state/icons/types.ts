/** An icon as returned by the API. */
export type IconRecord = unknown;

export interface IconsState {
  icons: Record<string, IconRecord>;
}
