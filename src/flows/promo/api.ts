/*
 * Fetches at most one promo and acknowledges one by its id.
 */
import { encodePathSegment } from '#/content/endpoints';
import { http } from '#/realm/DependencyManager';
import type { HttpResult } from '#/realm/http/types';
import type { PromoNotification } from './types';

/**
 * The list can be empty, and the saga reads its first entry alone.
 */
export interface PromoResponseBody {
  promoNotifications: PromoNotification[];
}

export const PromoApi = {
  fetchPromo: (): Promise<HttpResult<PromoResponseBody>> =>
    http().get('/promo-notification', { queryParams: { maxNotifications: '1' } }),

  sendResponse: (id: number): Promise<HttpResult> =>
    http().put(`/promo-notification/${encodePathSegment(id)}`),
};
