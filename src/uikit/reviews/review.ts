import { getRelativeTime } from './reviewDates';

export const DEFAULT_MAX_RATING = 5;
export const DEFAULT_RATING = 0;

export interface Review {
  id?: string | number;
  username?: string;
  rating?: number;
  /** ISO 8601 or milliseconds since the epoch; any other string is shown as it is. */
  createdAt?: string | number;
}

export const keyExtractor = (review: Review, index: number): string | number =>
  review.id || `review-list-review-${index}`;

export const isParsableDate = (value: string | number | undefined): boolean =>
  value !== undefined && !Number.isNaN(new Date(value).getTime());

/** A review's timestamp; undefined if the platform rejects the language. */
export function getDate(date: Date | string, language = 'en'): string | undefined {
  if (typeof date === 'string') return date;
  try {
    return getRelativeTime(date, language);
  } catch {
    return undefined;
  }
}
