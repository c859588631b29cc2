import type { PromoNotification } from './types';

/** Whether a notice has something to show and something to open. */
export function validatePromo({ id, title, description, image, link }: PromoNotification): boolean {
  const hasContent = Boolean(title || description || image);
  const hasLink = Boolean(link) && Object.keys(Object(link)).length > 0;
  return hasContent && hasLink && id != null;
}
