export type TextRequest = Readonly<Record<string, unknown>>;

export interface TextResponse {
  defaultLocale?: string;
  translations?: Record<string, unknown>;
}

export interface TextState {
  defaultLocale?: string;
  /** Everything that the answers of this run held. */
  translations: Record<string, unknown>;
  isFetching: boolean;
  error: boolean;
}
