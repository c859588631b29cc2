/** An icon as the web service describes it. */
export type IconRecord = unknown;

export interface IconsState {
  icons: Record<string, IconRecord>;
}
