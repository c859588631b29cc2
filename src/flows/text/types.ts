export type TextRequest = Readonly<Record<string, unknown>>;

export interface TextResponse {
  defaultLocale?: string;
  translations?: Record<string, unknown>;
}

export interface TextState {
  defaultLocale?: string;
  /** All translations received since app launch, merged. */
  translations: Record<string, unknown>;
  isFetching: boolean;
  error: boolean;
}
