import { isAndroid } from '#/base/deviceType';
import { store } from '#/base/store';
import type { ContentItem } from '#/content/types';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { LanguageSelectors } from '#/labels/language/selectors';
import { textDirection } from '#/platform/textDirection';
import { upcomingWidget } from '#/platform/widget';

/** Sends data to the Android home-screen widget; a no-op on other platforms. */
export const WidgetManager = {
  setUpcomingEvents(items: ContentItem[]): void {
    if (!isAndroid) return;
    upcomingWidget?.setUpcomingEvents(
      items.map(({ id, title = '', startDate, endDate, thumbnailUrl = '' }) => ({
        id: String(id),
        title,
        startDate: String(startDate ?? ''),
        endDate: String(endDate ?? ''),
        thumbnailUrl,
      })),
    );
  },

  setLocalisation(): void {
    if (!isAndroid) return;
    const [language, region] = LanguageSelectors.getLanguage(store.getState()).split('_');
    upcomingWidget?.setLocalisation({
      isRtl: textDirection.isRTL,
      language: language || 'en',
      region: region || 'US',
      translation: {
        translation_no_result: getLabel(LABELS.widgetNoUpcoming),
        translation_title: getLabel(LABELS.widgetUpcoming),
      },
    });
  },
};
