import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import type { ServiceEnv } from '../http/ServiceEnv';
import { isRealmId } from '../realms/realmIds';
import { getPublicCaller } from './getPublicCaller';
import {
  renderBadge,
  renderBetting,
  renderPredictor,
  renderPrizes,
  renderRules,
} from './pluginPages';
import { findMatch, presentMatch } from './presentMatch';
import { getPlugin } from './samplePlugins';

export const pluginRoutes = new Hono<ServiceEnv>().get('/v1/plugins/:id', context => {
  const plugin = getPlugin(context.get('caller'), context.req.param('id'));
  return plugin ? context.json(plugin) : fail(context, 404, 'notFound404');
});

/** What third parties would host: the plugins' pages, the betting page and the match feed. */
export function createPluginHostRoutes({ engagement, now }: Backend) {
  return new Hono<ServiceEnv>()
    .get('/plugin-pages/predictor', context =>
      context.html(renderPredictor(getPublicCaller(context).language)),
    )
    .get('/plugin-pages/badge', context =>
      context.html(renderBadge(getPublicCaller(context).language)),
    )
    .get('/plugin-pages/rules', context =>
      context.html(renderRules(getPublicCaller(context).language)),
    )
    .get('/plugin-pages/prizes', context => {
      const profile = engagement.profiles.get(context.req.query('accessToken') ?? '');
      return context.html(renderPrizes(getPublicCaller(context).language, profile?.nickname));
    })
    .get('/betting', context => context.html(renderBetting()))
    .get('/match-events/:realm/:id', context => {
      const realm = context.req.param('realm');
      const match = findMatch(context.req.param('id'));
      if (!match || !isRealmId(realm)) return fail(context, 404, 'notFound404');
      return context.json(presentMatch(match, { ...getPublicCaller(context), realm }, now()));
    });
}
