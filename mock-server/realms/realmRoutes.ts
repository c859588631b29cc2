import { Hono } from 'hono';
import type { Backend } from '../Backend';
import { fail } from '../http/fail';
import type { ServiceEnv } from '../http/ServiceEnv';
import { isRealmId, realmIds } from './realmIds';

/** Public: the app requests these before it has a user. */
export function createRealmRoutes({ settings }: Backend) {
  return new Hono<ServiceEnv>()
    .get('/v2/realm-settings/realm/:realm', context => {
      const realm = context.req.param('realm');
      if (!isRealmId(realm)) return fail(context, 404, 'no settings found for realm');
      return context.json(settings.get(realm, context.get('caller').origin));
    })
    .get('/v2/realm-settings/domain/:domain', context => {
      const { origin } = context.get('caller');
      const documents = realmIds.map(realm => settings.get(realm, origin));
      const found = documents.find(({ domains }) => domains?.includes(context.req.param('domain')));
      return found ? context.json(found) : fail(context, 404, 'no settings found for realm');
    })
    .get('/v2/realm/authentication-providers', context => {
      const { origin, realm } = context.get('caller');
      const { authenticationProviders = [] } = settings.get(realm, origin);
      return context.json({ authenticationProviders });
    });
}
