/** What the notice opens: content of the application, or a page in the system's browser. */
export interface PromoLink {
  contentLink?: { contentId: string | number; type: string };
  linkUrl?: string;
}

export interface PromoNotification {
  id?: number | null;
  title?: string;
  description?: string;
  image?: string;
  /** The text of the button. */
  cta?: string;
  link?: PromoLink | string | null;
  openInNewTab?: boolean;
  [field: string]: unknown;
}

/** The notice at hand; without one its `id` is 0. */
export interface PromoState extends PromoNotification {
  error: boolean;
}

export interface PromoResponse {
  id: number;
}
