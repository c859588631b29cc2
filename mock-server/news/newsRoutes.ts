import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { getCatalog } from '../content/getCatalog';
import { fail } from '../http/fail';
import type { ServiceEnv } from '../http/ServiceEnv';
import { FEED_NAME, writeArticles } from './articles';
import { presentArticle } from './presentArticle';

export function createNewsRoutes(backend: Backend) {
  return new Hono<ServiceEnv>().get('/v2/news/:feed/:id', context => {
    const { caller, catalogue, now } = getCatalog(backend, context);
    const article = writeArticles(catalogue, now, caller.language).find(
      ({ id }) => id === context.req.param('id'),
    );
    if (!article || context.req.param('feed') !== FEED_NAME) {
      return fail(context, 404, 'contentNotAvailable');
    }
    return context.json({ ...presentArticle(article, caller), body: article.body });
  });
}
