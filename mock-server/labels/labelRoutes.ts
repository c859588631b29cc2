import { Hono } from 'hono';
import { fail } from '../http/fail';
import type { ServiceEnv } from '../http/ServiceEnv';
import { isRealmId } from '../realms/realmIds';
import { getLabels } from './getLabels';

/** Public: the app needs labels before it has a user. */
export const labelRoutes = new Hono<ServiceEnv>()
  .get('/v2/label/:realm', context => {
    const realm = context.req.param('realm');
    if (!isRealmId(realm)) return fail(context, 404, 'no settings found for realm');
    return context.json(getLabels(realm, context.get('caller').language));
  })
  .post('/v2/texts', context => {
    const { language, realm } = context.get('caller');
    const { default_locale, translations } = getLabels(realm, language);
    return context.json({ defaultLocale: default_locale, translations });
  });
