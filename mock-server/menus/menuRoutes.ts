import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { getEventTitle } from '../content/boutVideos';
import { getCatalog } from '../content/getCatalog';
import type { ServiceEnv } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { type Phrase, translate } from '../labels/translate';
import { getOwnLibrary } from '../lists/libraryRoutes';
import { getMenus } from './menus';

export function createMenuRoutes(backend: Backend) {
  return new Hono<ServiceEnv>()
    .get('/v2/navigation/menu/:platform', context =>
      context.json({ menus: getMenus(context.get('caller'), backend.settings.presets) }),
    )
    .get('/v2/menu-items', context => {
      const menu = getMenus(context.get('caller'), backend.settings.presets).find(
        ({ layout }) => layout === 'TOP_LEFT',
      );
      return context.json(
        (menu?.items ?? []).map(({ data, style, title, type }, index) => ({
          id: index + 1,
          title,
          type,
          featured: style?.featured,
          externalDataTable: { type, title: data.view ?? data.section ?? title, ...data },
        })),
      );
    })
    .get('/v2/promo-notification', context => {
      const { caller, catalogue } = getCatalog(backend, context);
      const { nextNumber, brand } = catalogue;
      const countdown = catalogue.getVideo(nextNumber * 100 + 53);
      if (!countdown || getOwnLibrary(context).seenPromotions.has(nextNumber)) {
        return context.json({ promoNotifications: [] });
      }
      const localise = (phrase: Phrase) => translate(caller.language, phrase);
      return context.json({
        promoNotifications: [
          {
            id: nextNumber,
            title: localise({
              key: 'promoTitle',
              values: { event: getEventTitle(brand, nextNumber) },
            }),
            description: localise({ key: 'promoDescription' }),
            image: getSampleImageUrl(caller, 'wide', countdown.subject),
            cta: localise({ key: 'promoButton' }),
            link: { contentLink: { contentId: countdown.id, type: 'VOD' } },
            openInNewTab: false,
          },
        ],
      });
    })
    .put('/v2/promo-notification/:id', context => {
      getOwnLibrary(context).seenPromotions.add(Number(context.req.param('id')));
      return context.json({});
    });
}
