/** The promo's target: in-app content, or a URL for the system browser. */
export interface PromoLink {
  contentLink?: { contentId: string | number; type: string };
  linkUrl?: string;
}

export interface PromoNotification {
  id?: number | null;
  title?: string;
  description?: string;
  image?: string;
  /** Button text. */
  cta?: string;
  link?: PromoLink | string | null;
  openInNewTab?: boolean;
  [field: string]: unknown;
}

/** The current promo; `id` is 0 if there is none. */
export interface PromoState extends PromoNotification {
  error: boolean;
}

export interface PromoResponse {
  id: number;
}
