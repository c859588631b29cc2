import { pathPiece } from '#/content/endpoints';
import { http } from '#/realm/DependencyManager';
import type { HttpResult } from '#/realm/http/types';
import type { PromoNotification } from './types';

export interface PromoAnswerBody {
  promoNotifications: PromoNotification[];
}

export const PromoApi = {
  fetchPromo: (): Promise<HttpResult<PromoAnswerBody>> =>
    http().get('/promo-notification', { queryParams: { maxNotifications: '1' } }),

  sendResponse: (id: number): Promise<HttpResult> =>
    http().put(`/promo-notification/${pathPiece(id)}`),
};
