import type { PromoNotification } from './types';

/** Whether a promo has content and a link. */
export function validatePromo({ id, title, description, image, link }: PromoNotification): boolean {
  const hasContent = Boolean(title || description || image);
  const hasLink = Boolean(link) && Object.keys(Object(link)).length > 0;
  return hasContent && hasLink && id != null;
}
